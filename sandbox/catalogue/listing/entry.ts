import type { Client } from '../../model/lines.ts';
import { labelsIn } from '../../model/lines.ts';
import { formatAmount, formatMoney, priceRecord } from '../../money.ts';
import type { ProductGender, ProductOffer, Region } from '../../types.ts';
import { SHOP } from '../data/offers.ts';
import type { CatalogueProduct } from '../data/products.ts';
import { priceSpan } from './prices.ts';

/** Tiles need a small and a large picture; the product page asks for all. */
const TILE_PICTURES = 2;

const GENDER_NAMES: Record<ProductGender, string> = { 0: 'Woman', 1: 'Man', 2: 'Unisex', 3: 'Kid' };

/** A product as listings, sets and searches show it. */
export const listingEntry = (
  product: CatalogueProduct,
  { origin, locale: { region, currency, language } }: Client,
) => {
  const [lowest, highest] = priceSpan(product);
  const price = priceRecord(region, lowest);
  return {
    id: product.id,
    shortDescription: product.name,
    images: product.images
      .filter(({ order }) => order <= TILE_PICTURES)
      .map(image => ({ ...image, url: origin + image.url })),
    videos: [],
    price: price.priceInclTaxes,
    formattedPrice: price.formattedPrice,
    prices: [pricePoint(0, lowest, region), pricePoint(1, highest, region)],
    gender: product.gender,
    formattedPriceWithoutDiscount: price.formattedPriceWithoutDiscount,
    priceType: 0,
    priceWithoutDiscount: price.priceInclTaxesWithoutDiscount,
    brand: { description: null, ...product.brand, priceType: 0 },
    currencyIsoCode: currency,
    merchantId: lowest.merchantId || SHOP,
    isInWishlist: false,
    slug: product.slug,
    promotionPercentage: product.discount,
    tag: 0,
    labels: labelsIn(language, product.labels),
    groupedEntries: null,
    promotions: [],
    tagDescription: 'NoTag',
    genderName: GENDER_NAMES[product.gender],
    quantity: product.sizes.flatMap(({ offers }) => offers).reduce((sum, { quantity }) => sum + quantity, 0),
    categories: product.categories.map(({ id }) => ({ id })),
    type: 0,
  };
};

const pricePoint = (type: 0 | 1, offer: ProductOffer, region: Region) => {
  const {
    priceInclTaxes: price,
    priceInclTaxesWithoutDiscount: full,
    discountRate,
  } = priceRecord(region, offer);
  return {
    type,
    price,
    promotionType: full > price ? 'Promotion' : 'FullPrice',
    promotionPercentage: discountRate,
    priceWithoutDiscount: full,
    formattedPrice: formatMoney(region, price),
    formattedPriceWithoutDiscount: formatMoney(region, full),
    formattedPriceWithoutCurrency: formatAmount(price).replaceAll(',', ''),
    formattedPriceWithoutDiscountAndCurrency: formatAmount(full).replaceAll(',', ''),
    typeDescription: type === 0 ? 'Min' : 'Max',
  };
};
