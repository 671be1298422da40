import { getProductId } from '../model/identity';
import type { Product } from '../model/types';

let tapped: Product | undefined;

/** Keeps what a tile knows of its product, for the page that its tap opens. */
export const rememberTappedProduct = (product: Product) => {
  tapped = product;
};

/** What the page can show before it has heard from the platform. */
export const getTappedProduct = (productId: number): Product | undefined =>
  tapped && getProductId(tapped) === productId ? tapped : undefined;
