/*
 * Ties one size selection to the ways of acting on it: opening the sizes, adding to the bag and
 * paying with Apple Pay. useChosenSize owns the selection and may clear it when a bag request
 * ends, so the buttons read the size from there on every render. The visibility of the sheet is
 * separate state, which feeds back into useChosenSize and into the disabled state of the buy
 * buttons. An Apple Pay tap without a size leads to the sizes first, and a size picked there
 * enables the buttons again. BottomOptionsPlaceholder repeats the layout without any of this
 * state.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { LayoutChangeEvent } from 'react-native';

import { useBagCount, useIsBagItemByProductIdLoading, useIsBagLoading } from '@/bag/hooks';
import { isOffered } from '@/checkout/services/paymentMethods';
import { ApplePayButton } from '@/components/atoms/ApplePayButton';
import { MKButton } from '@/components/atoms/MKButton';
import { MKBottomButtonContainer } from '@/components/molecules/MKBottomButtonContainer';
import type { SetFlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { pdpScreen } from '@/elementIds';
import { useToggle } from '@/hooks/useToggle';
import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';
import { IOS } from '@/platform/device';

import { AddToCartButton, styles } from '../addToCart/AddToCartButton';
import { hasNotifyMeLabel } from '../model/labels';
import type { ProductDetails, ProductSize } from '../model/types';
import { useMostApplicableVariantConsideringBag } from '../offers/hooks';
import { useFetchProduct, useProductLabel } from '../products/hooks';
import { SelectSizePopUp } from '../sizePicker/SelectSizePopUp';
import { useSizeDescriptionWithLocaleContext, useSizeScale } from '../sizes/hooks';
import { SelectSizeButton } from './SelectSizeButton';

type Props = {
  product: ProductDetails;
  productId: number;
  /** Of the last fetch of the product. */
  productErrorMsg?: string;
  isProductLoading: boolean;
  setFlashBannerProps: SetFlashBannerProps;
  /** The sizes, hidden at first, are rendered only when this is true. An earlier tap opens them then. */
  canOpen: boolean;
  isApplePayProcessing: boolean;
  /**
   * Called with a size from the current product, never without one: a tap before the selection is
   * diverted to the sizes.
   */
  onApplePayPress: (size: ProductSize) => void;
  onAdded: () => void;
};

/** The bar at the bottom of the product page, with the size and the buy buttons. */
export function BottomOptions({
  product,
  productId,
  productErrorMsg,
  isProductLoading,
  setFlashBannerProps,
  canOpen,
  isApplePayProcessing,
  onApplePayPress,
  onAdded,
}: Props) {
  const [isSheetVisible, toggleSheet] = useToggle();
  // Zero until the first layout. The sheet takes it as bottom padding, to leave room for the bar.
  const [barHeight, setBarHeight] = useState(0);

  const chosen = useChosenSize(product, isSheetVisible);
  const shownSize = chosen.size ?? product.sizes[0];
  const { sizeScaleData } = useSizeScale(productId, product.result.categories);
  const { sizeDescriptionWithLabelToDisplay: sizeLabel } = useSizeDescriptionWithLocaleContext({
    productId: product.result.id,
    sizeScaleAbbreviation: shownSize?.scaleAbbreviation ?? '',
    sizeDescription: shownSize?.sizeDescription ?? '',
    sizeId: shownSize?.sizeId,
    sizeScaleData,
    shouldAddGenderLabel: false,
  });
  // Asks about the chosen size, not about shownSize. Its answer hides Apple Pay only after a
  // selection; before that the button stays, as a way to the sizes.
  const { hasAvailableQuantity } = useMostApplicableVariantConsideringBag(product.result.id, chosen.size);
  const isNotifyMeProduct = hasNotifyMeLabel(useProductLabel(product));
  const isBagLoading = useIsBagLoading();
  const isBeingAdded = useIsBagItemByProductIdLoading(productId);
  // While the sizes are open and none is chosen, both buy buttons are disabled. With the sheet
  // closed they stay enabled without a size, since a tap on them can then open it.
  const isWaitingForSize = isSheetVisible && !chosen.size;

  const fetchProduct = useFetchProduct({ productId });
  const showSheet = () => toggleSheet(true);
  const hideSheet = () => toggleSheet(false);
  // After a failed fetch the tap tries again instead of opening the sizes. Otherwise it flips the
  // sheet, so a second tap closes it.
  const handleSizePress = () => (productErrorMsg ? fetchProduct() : toggleSheet());
  const handleApplePayPress = () => {
    // The button is disabled while the sheet is open without a size, so the toggle can only open
    // the sheet here, never close it.
    if (!chosen.size) {
      handleSizePress();
      return;
    }
    // The sheet goes first, so that it isn't left open behind the payment.
    hideSheet();
    onApplePayPress(chosen.size);
  };
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    // Keeps the first height that isn't zero: after 0 and 80, a later 96 still leaves 80. The
    // padding of the sheet therefore doesn't jump when the bar changes its height.
    setBarHeight(current => current || height);
  };

  return (
    <>
      {canOpen && (
        <SelectSizePopUp
          hasNotifyMeLabel={isNotifyMeProduct}
          isVisible={isSheetVisible}
          onRequestClose={hideSheet}
          onSizePress={chosen.setSizeId}
          paddingBottom={barHeight}
          product={product}
          selectedSizeId={chosen.sizeId}
        />
      )}
      <MKBottomButtonContainer backgroundColor="white" onLayout={measure}>
        <View style={styles.bottomOptionsContainer}>
          <SelectSizeButton
            disabled={isProductLoading || isBagLoading || isApplePayProcessing}
            isLoading={isProductLoading}
            isSizeSelectorVisible={isSheetVisible}
            onPress={handleSizePress}
            productErrorMsg={productErrorMsg}
            size={chosen.size && sizeLabel}
          />
          <AddToCartButton
            flex={IOS ? 1.25 : 4}
            handleSelectSizePress={showSheet}
            hideSizeSelector={hideSheet}
            onAdded={onAdded}
            product={product}
            selectedSizeId={chosen.sizeId}
            setFlashBannerProps={setFlashBannerProps}
            shouldForceDisable={isWaitingForSize}
          />
          {isOffered('ApplePay') && !isNotifyMeProduct && (!chosen.size || hasAvailableQuantity) && (
            <ApplePayButton
              disabled={isBeingAdded || isApplePayProcessing || isWaitingForSize}
              disableType={isApplePayProcessing ? 'spin' : 'default'}
              flex={1.75}
              isWaiting={isBagLoading}
              mLpx={5}
              mkTextProps={{ size: 3 }}
              onPress={handleApplePayPress}
              testID={pdpScreen.APPLE_PAY_BUTTON}
              useDefaults
            />
          )}
        </View>
      </MKBottomButtonContainer>
    </>
  );
}

/** The foot of the page while its sizes are on their way. */
export const BottomOptionsPlaceholder = () => (
  <MKBottomButtonContainer backgroundColor="white">
    <View style={styles.bottomOptionsContainer}>
      <SelectSizeButton disabled isLoading />
      <MKButton
        flex={IOS ? 1.25 : 4}
        isWaiting
        style={styles.addToCartButton}
        testID={pdpScreen.ADD_TO_CART_BTN}
        text={shopPDPTexts.addToCart}
      />
    </View>
  </MKBottomButtonContainer>
);

/**
 * The selected size. It is reset when a bag request that started after the selection has changed how much is in the bag.
 * Requests that were already running don't reset it, and neither do those that end while the sizes are open.
 */
function useChosenSize({ sizes }: ProductDetails, areSizesOpen: boolean) {
  const isBagLoading = useIsBagLoading();
  // The value of the previous render, by which the start and the end of a request are told apart.
  const [wasBagLoading, setWasBagLoading] = useState(isBagLoading);
  const bagCount = useBagCount();
  /** With the bag's count at that time, unless a request was running. */
  const [choice, setChoice] = useState<{ size: ProductSize; bagCount?: number }>();

  // Runs during the render rather than in an effect, so React repeats the render at once and no
  // button is drawn with an outdated size. Storing the new value first makes the condition false
  // in the repeated render, which prevents an endless loop.
  if (isBagLoading !== wasBagLoading) {
    setWasBagLoading(isBagLoading);
    if (!isBagLoading) {
      // A size chosen at a count of 2 is dropped if the request ends with 3, and kept if it still
      // ends with 2. One chosen during a request has no count, so the current count is compared
      // with itself and the size stays. Either way a kept choice takes over the new count, against
      // which the next request is measured.
      const isKept = choice && (areSizesOpen || (choice.bagCount ?? bagCount) === bagCount);
      setChoice(isKept ? { ...choice, bagCount } : undefined);
    }
  }
  // A page stays open for days. The platform may have given the id of the size to another one meanwhile.
  const size =
    choice &&
    sizes.find(
      ({ scale, sizeDescription }) =>
        scale === choice.size.scale && sizeDescription === choice.size.sizeDescription,
    );
  // Both values come from the current sizes, not from the stored choice. If the chosen size is no
  // longer among them, both are undefined and the bar acts as if nothing were selected.
  return {
    sizeId: size?.sizeId,
    size,
    // An id that isn't among the current sizes clears the selection.
    setSizeId: (sizeId: string) => {
      const chosen = sizes.find(other => other.sizeId === sizeId);
      setChoice(chosen && { size: chosen, bagCount: isBagLoading ? undefined : bagCount });
    },
  };
}
