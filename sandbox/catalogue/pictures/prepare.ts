import { COLLECTIONS } from '../content/collections.ts';
import type { Say } from '../content/components.ts';
import { homeComponents } from '../content/home.ts';
import { loyaltyComponents, loyaltyWelcomeComponents } from '../content/loyalty.ts';
import { shopComponents } from '../content/shop.ts';
import { PRODUCTS } from '../data/products.ts';
import { PRODUCT_SETS } from '../data/sets.ts';
import { DRAWN_AT_ONCE } from './render.ts';
import { productPicture, scenePicture } from './shopPictures.ts';

/**
 * Draws what shoppers see first before they ask for it: the pages from the home tab on, then the tiles of sets
 * and lists. `startPreparing` runs this file in a process of its own.
 */
const TILE = { view: 1, width: 300 };
const BIG_TILE = { view: 2, width: 600 };
/** Only what is wider than any phone shows them. */
const WIDEST_SCENE = 800;

const scenesOfPages = (): [name: string, width: number][] => {
  const say: Say = english => english;
  const pages = [
    homeComponents(say, new Date()),
    shopComponents(say),
    loyaltyComponents(say, ''),
    loyaltyWelcomeComponents(say),
    ...Object.values(COLLECTIONS).map(components => components(say)),
  ];
  return Array.from(
    JSON.stringify(pages).matchAll(/([a-z0-9-]+)_(\d+)\.webp/g),
    ([, name = '', width]): [string, number] => [name, Number(width)],
  ).filter(([, width]) => width <= WIDEST_SCENE);
};

function* pictures(): Generator<() => Promise<unknown>> {
  for (const scene of scenesOfPages()) yield () => scenePicture(...scene);
  const leading = PRODUCT_SETS.flatMap(({ products }) => products.slice(0, 10));
  for (const [products, { view, width }] of [
    [leading, BIG_TILE],
    [PRODUCTS, TILE],
    [PRODUCTS, BIG_TILE],
  ] as const)
    for (const product of products) yield () => productPicture(product, view, width);
}

// Without the server, nobody will look. It may have gone while this file was still being loaded.
process.on('disconnect', () => process.exit());
if (process.connected === false) process.exit();

const list = pictures();
const drawAll = async (): Promise<void> => {
  for (let next = list.next(); !next.done; next = list.next()) await next.value();
};
await Promise.all(Array.from({ length: DRAWN_AT_ONCE }, drawAll));
process.exit();
