import { useEffect, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';

import { WishlistIcon } from '@/bag/wishlist/WishlistIcon';
import { DEFAULT_MERCHANT_ID } from '@/api/constants';
import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKHeading } from '@/components/atoms/MKHeading';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { FlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { useFnAfterValueBecomesTruthy } from '@/hooks/useFnAfterValueBecomesTruthy';
import { useInteractionManager } from '@/hooks/useInteractionManager';
import { errorTexts } from '@/localization/texts/errorTexts';
import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';
import { navigateToCheckout } from '@/navigation/navigateToCheckout';
import { rootNavigate } from '@/navigation/rootNavigation';
import { useRootRoute } from '@/navigation/screenNavigation';
import { useAppTransitions } from '@/navigation/useAppTransitions';
import { useDisableNav } from '@/navigation/useDisableNav';
import { useFetchStateAndCountryEffect } from '@/ovcConfig/hooks';
import { WIDTH } from '@/styles/dimensions';
import { DEFAULT_PAD_HORIZONTAL, DEFAULT_PAD_VERTICAL } from '@/styles/layout';

import { ProductTileContext } from '../contexts';
import { getPDPImages } from '../model/images';
import { isProductByIdResItem } from '../model/typeGuards';
import { useProduct } from '../products/hooks';
import { useTrackPDPView } from '../viewHistory/hooks';
import { BottomOptions } from './bottomOptions/BottomOptions';
import { BottomOptionsPlaceholder } from './bottomOptions/BottomOptionsPlaceholder';
import { ProductCarousel } from './carousel/ProductCarousel';
import { ProductAdditionConfirmationModal } from './confirmation/ProductAdditionConfirmationModal';
import { DetailsTable } from './details/DetailsTable';
import { ProductDetailsHeadingAttributes } from './details/ProductDetailsHeadingAttributes';
import { Recommendations } from './details/Recommendations';
import { NotFoundView } from './NotFoundView';
import { getTappedProduct } from './tappedProduct';
import { useApplePayPurchase } from './useApplePayPurchase';
import { useBagWatch } from './useBagWatch';
import { useProductHead } from './useProductHead';
import { useProductHeader } from './useProductHeader';
import { useRefreshOnFocus } from './useRefreshOnFocus';
import { useSlideshow } from './useSlideshow';
import { Slideshow } from './zoom/Slideshow';

export function ProductDetailsScreen() {
  const { productId, productName } = useRootRoute<'ProductDetailsScreen'>().params;
  const tapped = useMemo(() => getTappedProduct(productId), [productId]);
  const { product: stored, isLoading, errorMessage } = useProduct(productId);
  const product = stored ?? (isProductByIdResItem(tapped?.product) ? tapped.product : undefined);
  const { head, details, areDetailsSettled } = useProductHead(productId, product, tapped);

  const [banner, setBanner] = useState({ visible: false, text: '' });
  const showError = (text: string) => setBanner({ visible: true, text });
  const [isConfirmationVisible, setIsConfirmationVisible] = useState(false);
  const isFocused = useAppTransitions();
  const hasArrived = useInteractionManager();
  const { carouselRef, slideshowRef, ...slideshow } = useSlideshow(head?.images.length ?? 0);
  const zoomImages = useMemo(() => getPDPImages('zoom', product), [product]);

  useFetchStateAndCountryEffect();
  const fetchProduct = useRefreshOnFocus(productId);
  const applePay = useApplePayPurchase(product, setBanner);
  useDisableNav(applePay.isProcessing);
  useProductHeader({
    product,
    isSlideshowVisible: slideshow.isVisible,
    closeSlideshow: slideshow.close,
    disabled: applePay.isProcessing,
  });
  const trackView = useTrackPDPView();
  useEffect(() => {
    if (stored) trackView(stored);
  }, [stored, trackView]);
  useBagWatch(productId, {
    onMoreItems() {
      fetchProduct();
      setIsConfirmationVisible(true);
    },
    onError: () => showError(errorTexts.addToCartErr),
  });
  useFnAfterValueBecomesTruthy(errorMessage, () => showError(errorTexts.pdpServerError));

  // Before its first request a product is neither loading nor missing.
  const isOnItsWay = isLoading || errorMessage === undefined;
  if (!product && !isOnItsWay) return <NotFoundView productName={productName} />;
  if (!head) return <FullHeightLoading />;

  const leaveConfirmation = (go: () => void) => () => {
    setIsConfirmationVisible(false);
    go();
  };
  return (
    <ProductTileContext value="ProductDetailsScreen">
      <MKContainer>
        <FlashBanner
          hideBanner={() => setBanner(({ text }) => ({ visible: false, text }))}
          text={banner.text}
          timeout={5000}
          useDefaultPaddingV
          visible={banner.visible}
        />
        <MKScrollView style={styles.page}>
          <ProductCarousel
            arePageDotsShown={slideshow.arePageDotsShown}
            heart={
              product && (
                <WishlistIcon
                  merchantId={product.sizes[0]?.variants[0]?.merchantId ?? DEFAULT_MERCHANT_ID}
                  product={product}
                  productId={product.result.id}
                />
              )
            }
            images={head.images}
            isFocused={isFocused}
            name={head.name}
            ref={carouselRef}
            scrollEnabled={slideshow.canSwipe}
            setActivePage={slideshow.setActivePage}
            setIsSlideShowVisible={slideshow.setIsVisible}
            thumbnailUrl={tapped?.thumbnailUrl}
          />
          <MKView style={styles.details}>
            <ProductDetailsHeadingAttributes
              discountRate={head.discountRate}
              lowestPriceWithoutDiscount={head.lowestPriceWithoutDiscount}
              productLabel={head.label}
              productName={head.name}
              productNickname={head.nickname}
            />
            <MKHeading style={styles.heading}>{shopPDPTexts.details}</MKHeading>
            <MKText mBpx={DEFAULT_PAD_VERTICAL} text={product?.result.description} />
            <DetailsTable details={details} />
          </MKView>
          {product && isFocused && areDetailsSettled && <Recommendations product={product} />}
        </MKScrollView>
        {product ? (
          <BottomOptions
            isApplePayProcessing={applePay.isProcessing}
            isProductLoading={isLoading}
            onApplePayPress={applePay.buy}
            product={product}
            productErrorMsg={errorMessage || undefined}
            productId={productId}
            setFlashBannerProps={setBanner}
          />
        ) : (
          <BottomOptionsPlaceholder />
        )}
        {isFocused && hasArrived && (
          <Slideshow
            arePageDotsShown={slideshow.arePageDotsShown}
            images={zoomImages}
            isVisible={slideshow.isVisible}
            onRequestClose={slideshow.close}
            ref={slideshowRef}
            setActivePage={slideshow.setActivePage}
            setArePageDotsShown={slideshow.setArePageDotsShown}
          />
        )}
        <ProductAdditionConfirmationModal
          isVisible={isConfirmationVisible}
          onClose={() => setIsConfirmationVisible(false)}
          onPressCheckout={leaveConfirmation(navigateToCheckout)}
          onPressViewCart={leaveConfirmation(() => rootNavigate('CartScreen'))}
        />
      </MKContainer>
    </ProductTileContext>
  );
}

const styles = StyleSheet.create({
  details: { paddingBottom: DEFAULT_PAD_VERTICAL, paddingHorizontal: DEFAULT_PAD_HORIZONTAL },
  heading: { marginVertical: DEFAULT_PAD_VERTICAL },
  page: { width: WIDTH },
});
