import { getProductId, getProductMerchantId } from '@/catalog/model/identity';
import type { Product } from '@/catalog/model/types';

/** Two merchants may offer the same product in one list. */
export const keyExtractor = (product: Product, index: number): string =>
  `${getProductId(product)}-${getProductMerchantId(product) || index}`;
