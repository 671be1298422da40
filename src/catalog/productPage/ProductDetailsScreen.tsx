import { useEffect, useMemo } from 'react';

import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { useRootRoute } from '@/navigation/screenNavigation';
import { useFetchStateAndCountryEffect } from '@/ovcConfig/hooks';

import { ProductTileContext } from '../contexts';
import { isProductByIdResItem } from '../model/typeGuards';
import { useProduct } from '../products/hooks';
import { useTrackPDPView } from '../viewHistory/hooks';
import { NotFoundView } from './NotFoundView';
import { ProductHeader } from './ProductHeader';
import { ProductPage } from './ProductPage';
import { getTappedProduct } from './tappedProduct';
import { useProductHead } from './useProductHead';
import { useRefreshOnFocus } from './useRefreshOnFocus';

/** Shows what the tapped tile knew of the product until the platform has told the rest. */
export function ProductDetailsScreen() {
  const { productId, productName } = useRootRoute<'ProductDetailsScreen'>().params;
  const tapped = useMemo(() => getTappedProduct(productId), [productId]);
  const { product: stored, isLoading, errorMessage } = useProduct(productId);
  const product = stored ?? (isProductByIdResItem(tapped?.product) ? tapped.product : undefined);
  const { head, ...content } = useProductHead(productId, product, tapped);

  useFetchStateAndCountryEffect();
  useRefreshOnFocus(productId);
  const trackView = useTrackPDPView();
  useEffect(() => {
    if (stored) trackView(stored);
  }, [stored, trackView]);

  // Before its first request a product is neither loading nor missing.
  const isOnItsWay = isLoading || errorMessage === undefined;
  if (!head || (!product && !isOnItsWay)) {
    return (
      <>
        <ProductHeader />
        {isOnItsWay ? <FullHeightLoading /> : <NotFoundView productName={productName} />}
      </>
    );
  }
  return (
    <ProductTileContext value="ProductDetailsScreen">
      <ProductPage
        {...content}
        errorMessage={errorMessage}
        head={head}
        isLoading={isLoading}
        product={product}
        productId={productId}
        thumbnailUrl={tapped?.thumbnailUrl}
      />
    </ProductTileContext>
  );
}
