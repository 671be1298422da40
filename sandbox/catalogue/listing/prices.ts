import { offerPriceIn } from '../../money.ts';
import type { ProductOffer, Region } from '../../types.ts';
import type { CatalogueProduct } from '../data/products.ts';

type Span = readonly [lowest: ProductOffer, highest: ProductOffer];

const spans = new WeakMap<CatalogueProduct, Span>();

/** The cheapest and the dearest offer that can be bought; of all offers when everything is sold out. */
export const priceSpan = (product: CatalogueProduct): Span => {
  const known = spans.get(product);
  if (known) return known;
  const offers = product.sizes.flatMap(size => size.offers);
  const inStock = offers.filter(({ quantity }) => quantity > 0);
  const sorted = (inStock.length > 0 ? inStock : offers).toSorted((a, b) => a.price - b.price);
  const span: Span = [sorted[0]!, sorted.at(-1)!];
  spans.set(product, span);
  return span;
};

export const lowestPriceIn = (region: Region, product: CatalogueProduct): number =>
  offerPriceIn(region, priceSpan(product)[0]);
