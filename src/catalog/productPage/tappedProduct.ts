import { getProductId } from '../model/identity';
import type { Product } from '../model/types';

export type TappedProduct = {
  product: Product;
  /** The picture that the shopper tapped on; it is loaded already. */
  thumbnailUrl?: string;
};

let tapped: TappedProduct | undefined;

/** Keeps what a tile knows of its product, for the page that its tap opens. */
export const rememberTappedProduct = (given: TappedProduct) => {
  tapped = given;
};

/** What the page can show before it has heard from the platform. */
export const getTappedProduct = (productId: number): TappedProduct | undefined =>
  tapped && getProductId(tapped.product) === productId ? tapped : undefined;
