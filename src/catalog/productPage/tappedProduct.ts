import { getNumFromPrice } from '@/localization/format/prices';
import { WIDTH } from '@/styles/dimensions';

import { getProductId, getProductNameAndNickname } from '../model/identity';
import type { ProductName } from '../model/identity';
import { getClosestImageUrlForSize, getProductImages } from '../model/images';
import { findProductLabel } from '../model/labels';
import { isProductByIdResItem, productIsEntry } from '../model/types';
import type { ListingEntry, Product, ProductLabel, ProductLine } from '../model/types';
import { comparePrices } from '../offers/lowestPrice';
import type { ShownPrice } from '../offers/lowestPrice';
import { INITIAL_PRODUCTS_STATE } from '../products/slice';

export type TappedProduct = {
  product: Product;
  /** The picture that the shopper tapped on; it is loaded already. */
  thumbnailUrl?: string;
};

let tapped: TappedProduct | undefined;

/** Remembers the data of a tapped tile, for the product page that the tap opens. */
export const rememberTappedProduct = (given: TappedProduct) => {
  tapped = given;
};

/** The data that the product page can show before the platform has answered. */
export const getTappedProduct = (productId: number): TappedProduct | undefined =>
  tapped && getProductId(tapped.product) === productId ? tapped : undefined;

/** The upper part of a product's page. */
export type ProductHead = ProductName & { label?: ProductLabel; price: ShownPrice; images: string[] };

function getPrice(product: ListingEntry | ProductLine, hasSilentSale: boolean): ShownPrice {
  if (productIsEntry(product)) {
    const { price, priceWithoutDiscount = price } = product;
    return comparePrices(price, priceWithoutDiscount, hasSilentSale);
  }
  const { formattedPrice, formattedPriceWithoutDiscount } = product.price ?? {};
  return comparePrices(
    getNumFromPrice(formattedPrice),
    getNumFromPrice(formattedPriceWithoutDiscount),
    hasSilentSale,
  );
}

/** Converts the data of a tile or line into the form of the product page. */
export function makePreview(product: Product, hasSilentSale = false): ProductHead | undefined {
  if (isProductByIdResItem(product)) return undefined;
  const [secondView, firstView] = ['BIG', 'NORMAL'].map(size => getProductImages(product, size));
  const url = getClosestImageUrlForSize(WIDTH)(secondView?.length ? secondView : (firstView ?? []));
  return {
    ...getProductNameAndNickname(product),
    label: findProductLabel(product, () => INITIAL_PRODUCTS_STATE),
    price: getPrice(product, hasSilentSale),
    images: url ? [url] : [],
  };
}
