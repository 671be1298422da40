import { getCurrencyCodeFromRegion } from '@/localization/locale';
import type { AnalyticsItem, ItemParams } from '@/platform/analytics/types';

import { getProductBrandName, getProductId, getProductNameAndNickname } from '../model/identity';
import { isBagItem, isCheckoutItem, isOrderItem, isWishlistItem, productIsEntry } from '../model/types';
import type { BagLine, Product, ProductDetails, ProductPrice, WishlistLine } from '../model/types';

type Line = { id: number | string; brandName: string; productName: string };

/** The description of a product in the analytics service's standard events. Names are not converted. */
const toItem = (brand: string, id: number | string, name: string): AnalyticsItem => ({
  item_brand: String(brand),
  item_id: String(id),
  item_name: name,
});

/** Lines of the bag and of orders are reported by their own id, not by the product's. */
export const getFirebaseCheckoutItem = (line: Line & { quantity: number }): AnalyticsItem => ({
  quantity: line.quantity,
  ...toItem(line.brandName, line.id, line.productName),
});

function describe(product: Product): AnalyticsItem {
  if (productIsEntry(product)) return toItem(product.brand.name, product.id, product.shortDescription);
  if (isBagItem(product) || isWishlistItem(product)) {
    return toItem(product.brandName, product.productId, product.productName);
  }
  if (isOrderItem(product)) {
    const { brand, brandName, id, labels } = product;
    return toItem(brand?.name ?? brandName, id, labels?.find(({ name }) => name)?.name ?? '');
  }
  if (isCheckoutItem(product)) return toItem(product.brandName, product.id, product.productName);
  const { brand, id, shortDescription } = product.result;
  return toItem(brand.name, id, shortDescription);
}

export const getFirebasePDPItemEventParams = (product: Product): { items: [AnalyticsItem] } => ({
  items: [describe(product)],
});

type PricedLine = Parameters<typeof getFirebaseCheckoutItem>[0] & {
  price?: Pick<ProductPrice, 'priceExclTaxes'> | null;
};

export function getFirebaseBagItemEventParams(line: PricedLine): ItemParams {
  const value = line.price?.priceExclTaxes;
  const worth = value === undefined ? {} : { value, currency: getCurrencyCodeFromRegion() };
  return { items: [getFirebaseCheckoutItem(line)], ...worth };
}

export const getFirebaseProductEventParams = (
  product: BagLine | WishlistLine | ProductDetails,
): ItemParams => {
  const { name } = getProductNameAndNickname(product);
  return { items: [toItem(getProductBrandName(product), getProductId(product), name)] };
};

export const getFirebaseBagTotalQuantity = (lines: readonly { quantity: number }[]): string =>
  String(lines.reduce((total, { quantity }) => total + quantity, 0));
