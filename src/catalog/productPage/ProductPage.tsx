import { useNavigation } from '@react-navigation/native';
import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';

import { DEFAULT_MERCHANT_ID } from '@/api/constants';
import { WishlistIcon } from '@/bag/wishlist/WishlistIcon';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKHeading } from '@/components/atoms/MKHeading';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { FlashBanner, useFlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { Coverable } from '@/components/molecules/overlays/layers';
import { useInteractionManager } from '@/hooks/timers';
import { useFnAfterValueBecomesTruthy } from '@/hooks/valueChanges';
import { errorTexts } from '@/localization/texts/errorTexts';
import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';
import { navigateToCheckout } from '@/navigation/navigateToCheckout';
import { rootNavigate } from '@/navigation/rootNavigation';
import { useAppTransitions } from '@/navigation/useAppTransitions';
import { CLIPPED } from '@/platform/clip';
import { WIDTH } from '@/styles/dimensions';
import { DEFAULT_PAD_HORIZONTAL, DEFAULT_PAD_VERTICAL } from '@/styles/layout';

import { getPDPImages } from '../model/images';
import type { ProductDetails } from '../model/types';
import { useFetchProduct } from '../products/hooks';
import { BottomOptions, BottomOptionsPlaceholder } from './BottomOptions';
import { useIsDeepInStack, useScrollRestoration } from './coveredPage';
import { ProductAdditionConfirmationModal } from './ProductAdditionConfirmationModal';
import { ProductCarousel } from './ProductCarousel';
import { DetailsTable, ProductDetailsHeadingAttributes } from './ProductDescription';
import { ProductHeader } from './ProductHeader';
import { Recommendations } from './Recommendations';
import type { ProductHead } from './tappedProduct';
import { useApplePayPurchase } from './useApplePayPurchase';
import { Slideshow, useSlideshow } from './zoom/Slideshow';

type Props = {
  productId: number;
  /** Undefined while only the data of the tapped tile is known. */
  product?: ProductDetails;
  head: ProductHead;
  thumbnailUrl?: string;
  details: Record<string, string>;
  /** The details have loaded completely, so content below them can be rendered without moving. */
  areDetailsFinal: boolean;
  isLoading: boolean;
  /** Of the last fetch of the product. */
  errorMessage?: string;
};

const ignoreTap = () => undefined;

export function ProductPage({
  productId,
  product,
  head,
  thumbnailUrl,
  details,
  areDetailsFinal,
  isLoading,
  errorMessage,
}: Props) {
  const { banner, show: showError, hide: hideBanner, setFlashBannerProps } = useFlashBanner();
  const [isConfirmationVisible, setIsConfirmationVisible] = useState(false);
  const { carouselRef, slideshowRef, ...slideshow } = useSlideshow(head.images.length);
  const zoomImages = useMemo(() => getPDPImages('zoom', product), [product]);

  const applePay = useApplePayPurchase(product, setFlashBannerProps);

  // Content that is hidden at first waits until the page has slid in. A covered page unmounts its sheets, but keeps the
  // recommendations, to which shoppers often return.
  const isFocused = useAppTransitions();
  const hasSlidIn = useInteractionManager();
  const hasSheets = hasSlidIn && isFocused;
  // The list ignores pictures that are added after its first render.
  const canZoom = zoomImages.length > 0;

  const navigation = useNavigation();
  const fetchProduct = useFetchProduct({ productId });
  const confirmAddition = () => {
    // It may still show the error of an earlier attempt.
    hideBanner();
    // The shopper has gone on. The page fetches when it comes back into view.
    if (!navigation.isFocused()) return;
    fetchProduct();
    setIsConfirmationVisible(true);
  };
  useFnAfterValueBecomesTruthy(errorMessage, () => showError(errorTexts.pdpServerError));

  const isDeepInStack = useIsDeepInStack();
  const { scrollProps, minHeight } = useScrollRestoration(isDeepInStack);
  const header = (
    <ProductHeader
      closeSlideshow={slideshow.close}
      disabled={applePay.isProcessing}
      isSlideshowVisible={slideshow.isVisible}
      product={product}
      setFlashBannerProps={setFlashBannerProps}
    />
  );
  if (isDeepInStack) return <MKContainer>{header}</MKContainer>;

  const leaveConfirmation = (go: () => void) => () => {
    setIsConfirmationVisible(false);
    go();
  };
  const foot = product ? (
    <BottomOptions
      canOpen={hasSheets}
      isApplePayProcessing={applePay.isProcessing}
      isProductLoading={isLoading}
      onAdded={confirmAddition}
      onApplePayPress={applePay.buy}
      product={product}
      productErrorMsg={errorMessage || undefined}
      productId={productId}
      setFlashBannerProps={setFlashBannerProps}
    />
  ) : (
    <BottomOptionsPlaceholder />
  );
  const sheets = (
    <>
      {hasSheets && canZoom && (
        <Slideshow
          arePageDotsShown={slideshow.arePageDotsShown}
          images={zoomImages}
          isVisible={slideshow.isVisible}
          name={head.name}
          onRequestClose={slideshow.close}
          ref={slideshowRef}
          setActivePage={slideshow.setActivePage}
          setArePageDotsShown={slideshow.setArePageDotsShown}
        />
      )}
      {hasSheets && (
        <ProductAdditionConfirmationModal
          isVisible={isConfirmationVisible}
          onClose={() => setIsConfirmationVisible(false)}
          onPressCheckout={leaveConfirmation(navigateToCheckout)}
          onPressViewCart={leaveConfirmation(() => rootNavigate('CartScreen'))}
          productId={productId}
        />
      )}
    </>
  );
  return (
    <MKContainer style={CLIPPED}>
      {header}
      <FlashBanner {...banner} timeout={5000} useDefaultPaddingV />
      <Coverable above={sheets}>
        <Coverable above={foot}>
          <MKScrollView
            {...scrollProps}
            contentContainerStyle={[styles.content, { minHeight }]}
            style={styles.page}>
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
              setIsSlideShowVisible={canZoom ? slideshow.setIsVisible : ignoreTap}
              thumbnailUrl={thumbnailUrl}
            />
            <MKView style={styles.details}>
              <ProductDetailsHeadingAttributes
                price={head.price}
                productLabel={head.label}
                productName={head.name}
                productNickname={head.nickname}
              />
              <MKHeading style={styles.heading}>{shopPDPTexts.details}</MKHeading>
              <MKText mBpx={DEFAULT_PAD_VERTICAL} text={product?.result.description} />
              <DetailsTable details={details} />
            </MKView>
            {product && hasSlidIn && areDetailsFinal && <Recommendations product={product} />}
          </MKScrollView>
        </Coverable>
      </Coverable>
    </MKContainer>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: DEFAULT_PAD_VERTICAL },
  details: { paddingBottom: DEFAULT_PAD_VERTICAL, paddingHorizontal: DEFAULT_PAD_HORIZONTAL },
  heading: { marginVertical: DEFAULT_PAD_VERTICAL },
  page: { width: WIDTH },
});
