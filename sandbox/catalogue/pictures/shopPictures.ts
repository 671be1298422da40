import type { CatalogueProduct } from '../data/products.ts';
import { drawView } from './design.ts';
import { renderPicture } from './render.ts';
import { SCENES } from './sceneList.ts';
import { drawScene } from './scenes.ts';

/** The picture at a place of a product's series, from 1. */
export const productPicture = (
  { id, design }: CatalogueProduct,
  view: number,
  width: number,
): Promise<Buffer> => renderPicture(`${id}_${view}`, width, () => drawView(design, view));

/** A picture of the editorial pages, by its name in `SCENES`. */
export const scenePicture = (name: string, width: number): Promise<Buffer> =>
  renderPicture(name, width, () => drawScene(SCENES[name]!));
