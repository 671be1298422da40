import { setTimeout as pause } from 'node:timers/promises';

import { PRODUCTS } from '../data/products.ts';
import { drawView } from './design.ts';
import { renderPicture } from './render.ts';

let isStarted = false;

/**
 * Once somebody looks at the shop, the pictures of its lists are made ready before they are asked for: one at a
 * time, so that real requests come first. Nothing here keeps the process alive.
 */
export const warmUp = async (): Promise<void> => {
  if (isStarted) return;
  isStarted = true;
  for (const [view, width] of [
    [1, 300],
    [2, 600],
  ] as const)
    for (const { id, design } of PRODUCTS) {
      await pause(20, undefined, { ref: false });
      await renderPicture(`${id}_${view}`, width, () => drawView(design, view));
    }
};
