import { priceIn } from '../../money.ts';
import type { ProductOffer, Region } from '../../types.ts';
import type { CatalogueProduct } from '../data/products.ts';

/** The cheapest and the dearest offer that can be bought; of all offers when everything is sold out. */
export const priceSpan = ({ sizes }: CatalogueProduct): [lowest: ProductOffer, highest: ProductOffer] => {
  const offers = sizes.flatMap(size => size.offers);
  const inStock = offers.filter(({ quantity }) => quantity > 0);
  const sorted = (inStock.length > 0 ? inStock : offers).toSorted((a, b) => a.price - b.price);
  return [sorted[0]!, sorted.at(-1)!];
};

export const lowestPriceIn = (region: Region, product: CatalogueProduct): number =>
  priceIn(region, priceSpan(product)[0].price);
