import { useMemo } from 'react';
import { StyleSheet } from 'react-native';

import { DY_Selectors } from '@/analytics/personalisation/types';
import { queryClient } from '@/api/queryClient';
import { useBagCount, useBagItems, useFetchBagDetails } from '@/bag/hooks';
import { EditableProductList } from '@/bag/lineList/EditableProductList';
import { MKButton } from '@/components/atoms/MKButton';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import { MKBottomButtonContainer } from '@/components/molecules/MKBottomButtonContainer';
import { AnimatedBottomSheetModal } from '@/components/molecules/overlays/AnimatedBottomSheetModal';
import { useAsyncFuncWithPreAndPostLoading } from '@/hooks/useBusy';
import { useFnAfterValueBecomesTruthy } from '@/hooks/valueChanges';
import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';
import { ButtonStyles, LARGE_HIT_SLOP } from '@/styles/buttons';
import { convertHeight } from '@/styles/dimensions';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';

import { EditableProductListContext } from '../contexts';
import type { BagLine } from '../model/types';

const TEST_IDS = { viewCartButton: 'cart-button', checkoutButton: 'checkout-button' } as const;

type Props = {
  /** What was added. */
  productId: number;
  isVisible: boolean;
  onClose: () => void;
  onPressViewCart: () => void;
  onPressCheckout: () => void;
};

/** Confirms that a product was added to the bag, and offers the next steps. */
export function ProductAdditionConfirmationModal({
  productId,
  isVisible,
  onClose,
  onPressViewCart,
  onPressCheckout,
}: Props) {
  const lines = useNewestFirst(useBagItems(), productId);
  const count = useBagCount();
  const { refetchBagDetailsAsync } = useFetchBagDetails();
  const { callAsyncFuncWhileSettingState: refetchBag, loading } =
    useAsyncFuncWithPreAndPostLoading(refetchBagDetailsAsync);
  const { shouldShowViewCartCTAOnPopup } = useProductAdditionConfirmationCTAOption();
  // Bought or taken out in another tab or on another device while this page was left open.
  useFnAfterValueBecomesTruthy(!lines.some(line => line.productId === productId), onClose);

  /** Errors are shown by the checkout. */
  const handleOnCheckoutPress = async () => {
    await refetchBag().catch(() => undefined);
    onPressCheckout();
  };
  return (
    <AnimatedBottomSheetModal
      aria-label={shopPDPTexts.addedToYourCart}
      isVisible={isVisible}
      onClose={onClose}>
      <MKView style={styles.title}>
        <MKText accessibilityRole="header" semiBold text={shopPDPTexts.addedToYourCart} />
        <OpTouch disabled={loading} hitSlop={LARGE_HIT_SLOP} onPress={onClose}>
          <MKImage image="closeX" resizeMode="contain" size={16} />
        </OpTouch>
      </MKView>
      <MKView style={styles.lines}>
        <EditableProductListContext value="ProductDetailsScreen">
          <EditableProductList products={lines} />
        </EditableProductListContext>
      </MKView>
      <MKBottomButtonContainer hideBorder>
        {shouldShowViewCartCTAOnPopup && (
          <MKButton
            backgroundColor="white"
            containerStyle={ButtonStyles.redBorder}
            mBpx={10}
            onPress={onPressViewCart}
            testID={TEST_IDS.viewCartButton}
            text={`${shopPDPTexts.viewCart} (${count})`}
          />
        )}
        <MKButton
          disabled={loading}
          disableType="spin"
          onPress={handleOnCheckoutPress}
          testID={TEST_IDS.checkoutButton}
          text={shopPDPTexts.checkout}
        />
      </MKBottomButtonContainer>
    </AnimatedBottomSheetModal>
  );
}

/**
 * Sorts the lines of the added product first, because the sheet shows only two, and an existing line may have got the
 * new unit.
 */
const useNewestFirst = (lines: readonly BagLine[], productId: number) =>
  useMemo(() => {
    const isOfProduct = (line: BagLine) => Number(line.productId === productId);
    return [...lines].reverse().sort((one, other) => isOfProduct(other) - isOfProduct(one));
  }, [lines, productId]);

/** A campaign, fetched at the start of the app, can hide the button to the bag. */
function useProductAdditionConfirmationCTAOption() {
  const option = queryClient.getQueryData<string | null>([DY_Selectors.Checkout_Popup]);
  return { shouldShowViewCartCTAOnPopup: !option || option === 'viewCart' };
}

const styles = StyleSheet.create({
  /** Gives way in a low window, so that the buttons stay in sight. */
  lines: { flexShrink: 1, maxHeight: convertHeight(168) },
  title: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: DEFAULT_PAD_HORIZONTAL,
  },
});
