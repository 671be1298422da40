/*
 * Picks what to show for the product id of the route: the page, a loading view, a note that the
 * product is unknown, or an error with a retry. The data comes from the stored product, or until
 * then from the tapped tile, and useProductHead turns either into the head of the page. Requests
 * are started by effects on focus, on a return to the app and after a failure, and their results
 * come back through useProduct. The header is set in the states without a product as well.
 */
import { useFocusEffect } from '@react-navigation/native';
import { focusManager } from '@tanstack/react-query';
import { useCallback, useEffect, useMemo } from 'react';

import { Bugsnag } from '@/analytics/crashReports/Bugsnag';
import { useReportUserDYPageview } from '@/analytics/personalisation/hooks';
import { useFetchBagDetails } from '@/bag/hooks';
import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { FullError } from '@/components/molecules/errors/FullError';
import { useRetryOnline } from '@/hooks/useRetryOnline';
import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';
import { rootNavigate } from '@/navigation/rootNavigation';
import { useRootRoute } from '@/navigation/screenNavigation';
import { useFetchStateAndCountryEffect } from '@/ovcConfig/hooks';

import { ProductTileContext } from '../contexts';
import { isProductByIdResItem } from '../model/types';
import { useFetchProduct, useProduct } from '../products/hooks';
import { useTrackPDPView } from '../viewHistory/hooks';
import { ProductHeader } from './ProductHeader';
import { ProductPage } from './ProductPage';
import { getTappedProduct } from './tappedProduct';
import { useProductHead } from './useProductHead';

/** The product page. It first shows the data of the tapped tile, and adds the rest when it arrives. */
export function ProductDetailsScreen() {
  const { productId, productName } = useRootRoute<'ProductDetailsScreen'>().params;
  // Looked up once per id, so that later renders keep working with the same tile.
  const tapped = useMemo(() => getTappedProduct(productId), [productId]);
  const { product: stored, isLoading, errorMessage, isUnknown } = useProduct(productId);
  const fetchProduct = useFetchProduct({ productId });
  // The stored product wins. The tile's counts only if it has the full shape, and not once the
  // platform has said that it doesn't know the product; otherwise the old data would hide that
  // answer.
  const product =
    stored ?? (!isUnknown && isProductByIdResItem(tapped?.product) ? tapped.product : undefined);
  const { head, ...content } = useProductHead(productId, product, tapped);

  useFetchStateAndCountryEffect();
  useRefreshOnFocus(productId);
  // Armed only after a failure.
  useRetryOnline(!!errorMessage, fetchProduct);
  const trackView = useTrackPDPView();
  useEffect(() => {
    // A product known just from the tile isn't tracked. The effect runs again when the stored
    // object is replaced, for example by a fetch with new data.
    if (stored) trackView(stored);
  }, [stored, trackView]);

  // Before its first request a product is neither loading nor missing.
  const isOnItsWay = isLoading || errorMessage === undefined;
  // Loading is checked first, so a retry after an error shows the loading view again. An unknown
  // product gets no retry, but a search by its name.
  const renderWithoutProduct = () => {
    if (isOnItsWay) return <FullHeightLoading />;
    return isUnknown ? (
      <NotFoundView productName={productName} />
    ) : (
      <FullError handlePressFromError={fetchProduct} />
    );
  };
  // A head can come from the tile alone. It is enough while the product is on its way, but not
  // after the request has ended without one. With a product at hand a failed fetch doesn't lead
  // here: the page stays and gets the message.
  if (!head || (!product && !isOnItsWay)) {
    return (
      <>
        <ProductHeader />
        {renderWithoutProduct()}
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

/** For a product that the platform doesn't know. */
const NotFoundView = ({ productName }: { productName?: string }) => (
  <MKContainer alignItems="center" justifyContent="center" shouldAnimate useDefaultPadX>
    <MKText text={shopPDPTexts.productDetailsNotFound} textAlign="center" />
    <MKText bold color="red" mTpx={8} text={productName} textAlign="center" />
    {!!productName && (
      <MKButton
        mTpx={24}
        onPress={() => rootNavigate('SearchResultsScreen', { searchKeyword: productName })}
        text={shopPDPTexts.findSimilarProducts}
        useDefaults
        width="100%"
      />
    )}
  </MKContainer>
);

/** Fetches the product and the bag whenever the page comes into view: either may have changed meanwhile. */
function useRefreshOnFocus(productId: number) {
  // The functions from these hooks are dependencies of the focus effect, so a new identity of any
  // of them runs it again while the page is in view.
  const fetchProduct = useFetchProduct({ productId });
  const { refetchBagDetailsSync } = useFetchBagDetails();
  const reportPageview = useReportUserDYPageview();

  // The callback has to be memoized: useFocusEffect runs again whenever it gets a new function,
  // which would mean a request after every render.
  useFocusEffect(
    useCallback(() => {
      fetchProduct();
      refetchBagDetailsSync();
      // An id of 0 isn't reported, though the requests above are still made.
      if (productId) reportPageview({ type: 'PRODUCT', data: [String(productId)] });
    }, [productId, fetchProduct, refetchBagDetailsSync, reportPageview]),
  );
  // After a return to the app the bag is fetched anyway.
  useFocusEffect(useCallback(() => focusManager.subscribe(fetchProduct), [fetchProduct]));

  // Depends on the id alone, so coming back to the page leaves no second breadcrumb.
  useEffect(() => {
    Bugsnag.leaveBreadcrumb('PDP View', { productId: String(productId) });
  }, [productId]);
}
