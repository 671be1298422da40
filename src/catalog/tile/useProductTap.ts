import { useCallback } from 'react';

import { rootNavigationPush } from '@/navigation/rootNavigation';

import { logProductTap } from '../analytics/productEvents';
import { getProductId, getProductNameAndNickname } from '../model/identity';
import type { Product } from '../model/types';
import { rememberTappedProduct } from '../productPage/tappedProduct';

/** Opens the page of a product, unless the tap has another purpose. The page begins with the picture that was tapped. */
export function useProductTap(
  product: Product,
  onPress?: (productId: number) => void,
  tapContext?: string,
  thumbnailUrl?: string,
) {
  return useCallback(() => {
    const productId = getProductId(product);
    if (onPress) {
      onPress(productId);
      return;
    }
    logProductTap(product, tapContext);
    rememberTappedProduct({ product, thumbnailUrl });
    rootNavigationPush('ProductDetailsScreen', {
      productId,
      productName: getProductNameAndNickname(product).name,
    });
  }, [product, onPress, tapContext, thumbnailUrl]);
}
