import { WIDTH } from '@/styles/dimensions';

import { isProductByIdResItem, productIsEntry } from './types';
import type { Product, ProductDetails, ProductImage } from './types';

/** How much room a tile has for its picture. */
export type TileSize = 'NORMAL' | 'BIG';

function getAllImages(product: Product): ProductImage[] {
  if (isProductByIdResItem(product)) {
    return product.imageGroups.flatMap(({ order, images }) => images.map(image => ({ ...image, order })));
  }
  return productIsEntry(product) ? product.images : product.images.images;
}

/** Big tiles show the second view of a product, all others the first. */
export const getProductImages = (product: Product, size?: string): ProductImage[] =>
  getAllImages(product).filter(({ order }) => order === (size === 'BIG' ? 2 : 1));

type SizedImage = Pick<ProductImage, 'size' | 'url'>;

const getSingleClosestImageUrlForSize =
  (width: number) =>
  ({ size }: Pick<SizedImage, 'size'>): boolean =>
    Number(size) >= width;

/** The first picture that fills the width, else the last one there is. */
export const getClosestImageUrlForSize =
  (width: number) =>
  (images: readonly SizedImage[]): string =>
    (images.find(getSingleClosestImageUrlForSize(width)) ?? images.at(-1))?.url ?? '';

/** The widths of the pictures on the product page. Zoomed pictures need more than the screen's width. */
const PDP_WIDTHS = { carousel: WIDTH, zoom: 3 * WIDTH };

/** The pictures of a product's page, one for each view. The first view is the tiles'. */
export function getPDPImages(kind: 'carousel' | 'zoom', product?: ProductDetails): string[] {
  if (!product) return [];
  const { imageGroups } = product;
  const shown = imageGroups.length > 1 ? imageGroups.slice(1) : imageGroups;
  return shown.map(({ images }) => getClosestImageUrlForSize(PDP_WIDTHS[kind])(images)).filter(Boolean);
}
