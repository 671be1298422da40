import { StyleSheet, View } from 'react-native';

import { isOffered } from '@/checkout/services/paymentMethods';
import { ApplePayButton } from '@/components/atoms/ApplePayButton';
import { MKButton } from '@/components/atoms/MKButton';
import type { MKTextProps } from '@/components/atoms/MKText';
import { MKText } from '@/components/atoms/MKText';
import { MKBottomButtonContainer } from '@/components/molecules/MKBottomButtonContainer';
import { cartScreen } from '@/elementIds';
import { useTrueAfter } from '@/hooks/timers';
import { formatPriceWithCurrencyCode } from '@/localization/format/prices';
import { getCatalogRegion, getLanguage, getShouldPrependCurrencyCode } from '@/localization/locale';
import { cartTexts } from '@/localization/texts/cartTexts';
import { errorTexts } from '@/localization/texts/errorTexts';
import { Colors } from '@/styles/colors';
import { convertWidth } from '@/styles/dimensions';

import {
  useBagCount,
  useBagError,
  useBagSummary,
  useFetchBagDetails,
  useHasUnavailableItems,
  useIsAnyBagItemLoading,
  useIsBagAwaitingPieces,
  useIsBagLoading,
  useIsBagValid,
} from '../hooks';
import { useCountryForCheckout } from './useCountryForCheckout';

/** Adds the currency code where the currency sign alone is ambiguous, like in the total above. */
const nameCurrency = (total: string) =>
  getShouldPrependCurrencyCode() ? formatPriceWithCurrencyCode(total) : total;

type Props = {
  onCheckoutPress: () => void;
  onApplePayPress: () => void;
  /** The bag is being bought through the sheet. */
  isApplePayLoading: boolean;
  /** The screen is already showing an error. */
  isFailureShown: boolean;
};

const NOTE: MKTextProps = { mBpx: 10, size: 4, textAlign: 'center' };
/** Large text would break the word in half on narrow screens, where a second button stands beside it. */
const LABEL: MKTextProps = { adjustsFontSizeToFit: true, flexShrink: 1, numberOfLines: 2 };
const ARROW = { image: 'rightArrowCircle', mLpx: 8, size: 16, tintColor: 'white' } as const;

/** How long, in ms, to wait for the platform's bag. The order is made of that, whatever the app knows of it. */
const LONGEST_FETCH = 4000;

/** The checkout buttons. They are disabled while changes of the bag are running. */
export function CartButtons({ onCheckoutPress, onApplePayPress, isApplePayLoading, isFailureShown }: Props) {
  const count = useBagCount();
  const total = useBagSummary()?.formattedGrandTotal;
  const hasError = !!useBagError();
  const isValid = useIsBagValid();
  const hasUnavailableItems = useHasUnavailableItems();
  const isFetching = useIsBagLoading();
  const isChanging = useIsAnyBagItemLoading();
  const isFetchingLong = useTrueAfter(LONGEST_FETCH, isFetching);
  const isLoading = (isFetching && !isFetchingLong) || isChanging;
  const isIncomplete = useIsBagAwaitingPieces() && !isFetching && !isChanging;
  const country = useCountryForCheckout();
  const { refetchBagDetailsSync } = useFetchBagDetails();
  if (count === 0) return null;

  const retry = () => {
    refetchBagDetailsSync();
    country.retry();
  };
  const renderNote = () => {
    if ((hasError || isIncomplete || country.hasFailed) && !isFailureShown) {
      return <MKText {...NOTE} color="red" onPress={retry} text={cartTexts.errorFetchingBag} />;
    }
    if (hasUnavailableItems) {
      return <MKText {...NOTE} color="red" text={errorTexts.cartInvalid.subtitle} />;
    }
    const included =
      getCatalogRegion() === 'US'
        ? cartTexts.estimatedShippingIncluded
        : cartTexts.estimatedShippingTaxesIncluded;
    return <MKText {...NOTE} color="gray101s" text={included} />;
  };
  const disabled = !isValid || isApplePayLoading || country.hasFailed;
  const state = { disabled, isWaiting: isLoading || !country.isReady };
  return (
    <MKBottomButtonContainer backgroundColor={Colors.white}>
      {renderNote()}
      <View style={styles.buttons}>
        <MKButton
          {...state}
          disableType={state.isWaiting && !disabled ? 'spin' : 'default'}
          flex={1}
          mkImageProps={getLanguage() === 'zh' ? ARROW : undefined}
          mkTextProps={LABEL}
          onPress={onCheckoutPress}
          pVpx={6}
          testID={cartScreen.CHECKOUT_BTN}
          text={total ? `${cartTexts.checkout}\n${nameCurrency(total)}` : cartTexts.checkout}
          useDefaults
        />
        {isOffered('ApplePay') && (
          <ApplePayButton
            {...state}
            disableType={isApplePayLoading ? 'spin' : 'default'}
            flex={1}
            onPress={onApplePayPress}
            useDefaults
          />
        )}
      </View>
    </MKBottomButtonContainer>
  );
}

const styles = StyleSheet.create({
  /** As high with a spinner as with two lines. */
  buttons: { flexDirection: 'row', gap: convertWidth(8), minHeight: 56 },
});
