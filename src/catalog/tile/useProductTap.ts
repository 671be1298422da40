import { useCallback } from 'react';

import { rootNavigationPush } from '@/navigation/rootNavigation';

import { logProductTap } from '../analytics/productEvents';
import { getProductId } from '../model/identity';
import { getProductNameAndNickname } from '../model/names';
import type { Product } from '../model/types';
import { rememberTappedProduct } from '../productPage/tappedProduct';

/** Opens the page of a product, unless the tap has another purpose. */
export function useProductTap(product: Product, onPress?: (productId: number) => void, tapContext?: string) {
  return useCallback(() => {
    const productId = getProductId(product);
    if (onPress) {
      onPress(productId);
      return;
    }
    logProductTap(product, tapContext);
    rememberTappedProduct(product);
    rootNavigationPush('ProductDetailsScreen', {
      productId,
      productName: getProductNameAndNickname(product).name,
    });
  }, [product, onPress, tapContext]);
}
