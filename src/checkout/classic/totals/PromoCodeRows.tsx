/*
 * Shows the discount of an order that is being placed, with the controls to enter or remove its
 * promo code. What is visible follows from the order itself, from the loading flags of the
 * checkout state and from the feature flags. Entering goes through useEnterPromoCode, which opens
 * an alert or a page, and removing calls usePromoCode directly. Both report through the checkout
 * state, so these rows await no result.
 */
import type { CheckoutResponse } from '@/checkout/services/order';
import { DiscountRow, TotalsRow } from '@/checkout/summary/TotalsRow';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { getIsFeatureFlagEnabled, getStringFlagValue } from '@/featureFlags/flags';
import { formatPaidPrice } from '@/localization/format/prices';
import { cartTexts } from '@/localization/texts/cartTexts';
import { useClassicCheckoutNavigation } from '@/navigation/screenNavigation';
import { useCMSSiteFeatures } from '@/ovcConfig/siteFeatures';
import { IOS } from '@/platform/device';
import { useIsUserLoggedIn } from '@/session/hooks';
import { LARGE_HIT_SLOP } from '@/styles/buttons';

import { useCheckoutDispatch, useCheckoutState } from '../state/CheckoutProvider';
import { actionPromoError } from '../state/checkoutReducer';
import { usePromoCode } from './usePromoCode';

/** Asks for a promo code: in an alert, or on the page where members can also spend points. */
function useEnterPromoCode() {
  const navigation = useClassicCheckoutNavigation();
  const setAlertProps = useSetAlertProps();
  const dispatch = useCheckoutDispatch();
  const { apply } = usePromoCode();

  // Checks run from the general to the special: an invalid or blank input gets the default error,
  // the automatic code its own message, and the rest is sent. " TEN " is sent as "TEN".
  const submit = ({ inputValue, isValid }: { inputValue: string; isValid: boolean }) => {
    const code = inputValue.trim();
    // The comparison is exact after trimming, so letter case counts: the alert merely asks the
    // keyboard for capitals and doesn't convert the input.
    const isAutomatic = IOS && code !== '' && code === getStringFlagValue('applePayAutoPromoCode');
    if (!isValid || !code) dispatch(actionPromoError());
    else if (isAutomatic) dispatch(actionPromoError(cartTexts.cannotApplyApplePayAutoPromoCode));
    else void apply(code);
  };
  // The flag is read at the press, not at the render, so the handler follows its current value.
  // The page has its own input, and submit serves the alert alone.
  return () => {
    if (getIsFeatureFlagEnabled('enableLoyaltyProgram')) {
      navigation.navigate('ApplyPromoCodeScreen');
      return;
    }
    setAlertProps({
      title: cartTexts.enterPromoCode,
      inputProps: {
        stateKey: 'promocode',
        'aria-label': cartTexts.enterPromoCode,
        autoCapitalize: 'characters',
        autoCorrect: false,
        autoFocus: true,
        isRequired: true,
        subContainerStyle: { width: '100%' },
        textAlign: 'center',
      },
      buttonProps: { text: cartTexts.cancel },
      button2Props: { text: cartTexts.apply, onPress: submit },
    });
  };
}

type LinkProps = { text: string; disabled: boolean; look?: MKTextProps; onPress: () => void };

/**
 * The look comes after the defaults and can replace them, such as the red color, but the text
 * comes last and can't be overridden.
 */
const Link = ({ text, disabled, look, onPress }: LinkProps) => (
  <OpTouch disabled={disabled} hitSlop={LARGE_HIT_SLOP} onPress={onPress}>
    <MKText color="red" mBpx={6} size={3} {...look} text={text} />
  </OpTouch>
);

type PromoCodeRowsProps = {
  checkout: CheckoutResponse;
  /** For the new order that is created when a code is removed. The address step has one that isn't sent yet. */
  email?: string;
  /** The code can be neither entered nor removed. */
  lockPromoCode?: boolean;
  /** Shows the discount without its code. */
  hidePromoCode?: boolean;
};

/** The discount and its promo code, or a button to enter one. */
export function PromoCodeRows({
  checkout,
  email,
  lockPromoCode = false,
  hidePromoCode = false,
}: PromoCodeRowsProps) {
  const { isLoading, isPromoLoading } = useCheckoutState();
  const { hasRemovePromoBox } = useCMSSiteFeatures();
  const isLoyaltyEnabled = getIsFeatureFlagEnabled('enableLoyaltyProgram');
  // The hook has to stay on the left of &&. On the right it would be skipped while the flag is
  // off, and React needs the same hooks at each render.
  const canRedeemPoints = useIsUserLoggedIn() && isLoyaltyEnabled;
  const enterPromoCode = useEnterPromoCode();
  const { remove } = usePromoCode();
  const { promocode, totalDiscount, currency } = checkout.checkoutOrder;
  // A code counts even when it takes nothing off, and a discount counts even without a code. With
  // neither, the discount row appears just while a code is loading, and then holds the spinner.
  const hasDiscount = !!promocode || totalDiscount !== 0;
  const spinner = <LoadingSpinner size="small" />;

  // The link to enter a code and the row of an applied code exclude each other. While a first code
  // loads, both are absent and the discount row has the spinner. While an applied code is being
  // removed, its spinner takes the place of the link. A locked code keeps its row but loses the
  // link, and hasRemovePromoBox hides the entry alone, not the removal.
  return (
    <>
      {(hasDiscount || isPromoLoading) && (
        <DiscountRow amount={formatPaidPrice(totalDiscount, currency)}>{!hasDiscount && spinner}</DiscountRow>
      )}
      {!promocode && !isPromoLoading && !lockPromoCode && !hasRemovePromoBox && (
        <TotalsRow>
          <Link
            disabled={isLoading}
            look={{ underline: isLoyaltyEnabled }}
            onPress={enterPromoCode}
            text={canRedeemPoints ? cartTexts.promoCodeAndOrbiskPoints : cartTexts.enterPromoCode}
          />
        </TotalsRow>
      )}
      {promocode && !hidePromoCode && (
        <TotalsRow
          label={String(cartTexts.formatString(cartTexts.discountApplied, { promocode }))}
          look={{ color: 'red' }}>
          {isPromoLoading && spinner}
          {!isPromoLoading && !lockPromoCode && (
            <Link
              disabled={isLoading}
              look={{ textTransform: 'uppercase' }}
              onPress={() => void remove(checkout, email)}
              text={cartTexts.remove}
            />
          )}
        </TotalsRow>
      )}
    </>
  );
}
