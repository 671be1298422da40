import { getStoreState } from '@/store/getStore';

import { getProductById } from '../products/slice';
import type { ProductsState } from '../products/slice';
import { isProductByIdResItem, isWishlistItem } from './types';
import type { Product, ProductLabel, ProductLine } from './types';

/** The id of the "Final Sale" label. */
export const FINAL_SALE_TAG_ID = 3707;

/** For lines without labels, the label of their product is used, if that is in the store. */
export function findProductLabel(
  product: Product | null | undefined,
  getProducts: () => ProductsState,
): ProductLabel | undefined {
  if (!product) return undefined;
  if (isProductByIdResItem(product)) return product.result.labels?.[0];
  const { labels } = product as { labels?: ProductLabel[] | null };
  if (labels !== undefined || isWishlistItem(product)) return labels?.[0];
  return getProductById(getProducts(), (product as ProductLine).productId)?.result.labels?.[0];
}

/** The one label that is shown of a product. */
export const getProductLabel = (product?: Product | null) =>
  findProductLabel(product, () => getStoreState().products);

/** The id of the label for sold-out products with a notification. */
const NOTIFY_ME_ID = 3801;
const NOTIFY_ME_LABEL = 'Notify Me';

export const hasNotifyMeLabel = (label?: ProductLabel): boolean =>
  label?.id === NOTIFY_ME_ID || label?.name === NOTIFY_ME_LABEL;
