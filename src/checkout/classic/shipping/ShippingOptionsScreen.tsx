/*
 * Renders the step where the shopper picks a delivery option and then a payment method. Continue
 * first sends the option to the order, and only when that succeeds does the payment sheet open. A
 * new card passes through the card form, whose instrument goes to `takeNewCard`; what else the
 * sheet offers goes straight to `choose`. Both lead on to the review. The order and the loading
 * flags live in the checkout context, while the sheet and the card form are local state.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { logCheckoutEvent } from '@/checkout/services/analytics';
import type { PaymentInstrument } from '@/checkout/services/instruments';
import { OrderTotals } from '@/checkout/summary/OrderTotals';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { ScrollViewAboveBar } from '@/components/molecules/lists/MKScrollView';
import { inertProps } from '@/components/molecules/overlays/layers';
import { shippingOptionsScreen } from '@/elementIds';
import { useIsWindowLow } from '@/hooks/useIsWindowLow';
import type { PaymentMethodCodes } from '@/localization/paymentMethodCodes';
import { shippingOptionsTexts } from '@/localization/texts/shippingOptionsTexts';
import { useDisableNav } from '@/navigation/useDisableNav';

import { useCheckoutContext } from '../state/CheckoutProvider';
import {
  actionLoading,
  actionPromoError,
  actionPromoFinishedLoading,
  actionPromoLoading,
  actionSetIsApplePayPromoAutoApplied,
  actionShouldRemoveApplePayPromo,
  getIsBusy,
  getSavedCard,
} from '../state/checkoutReducer';
import { StepBanner } from '../state/StepBanner';
import { useRecreateOrder } from '../state/useRecreateOrder';
import { PromoCodeRows } from '../totals/PromoCodeRows';
import { CardPageModal } from './CardPageModal';
import { PaymentOptionModal } from './PaymentOptionModal';
import { ShippingOptionsRow } from './ShippingOptionsRow';
import { usePaymentChoice } from './usePaymentChoice';
import { useShippingOption } from './useShippingOption';

/**
 * Replaces the order by one without the Apple Pay promo code, when the shopper returns from the review to choose
 * another payment method.
 */
function useRemoveApplePayPromo() {
  const { checkoutState, dispatch } = useCheckoutContext();
  const { checkoutData, shouldRemoveApplePayPromo } = checkoutState;
  const recreateOrder = useRecreateOrder();

  // As an effect event it reads the latest order without making the effect depend on it, so
  // storing the new order doesn't start a second removal.
  const remove = useEffectEvent(async () => {
    if (!checkoutData) return;
    dispatch(actionPromoLoading());
    try {
      dispatch(actionPromoFinishedLoading(await recreateOrder(checkoutData)));
      // Reached only when the new order is stored. After a failure the old order stays, and so
      // does this flag, so `PromoCodeRows` still gets `hidePromoCode`.
      dispatch(actionSetIsApplePayPromoAutoApplied(false));
    } catch {
      dispatch(actionPromoError());
    }
    // Cleared after a failure too. The effect runs only when the flag changes, so a flag left at
    // true would block the next request for a removal.
    dispatch(actionShouldRemoveApplePayPromo(false));
  });
  useEffect(() => {
    if (shouldRemoveApplePayPromo) void remove();
  }, [shouldRemoveApplePayPromo]);
}

/** The step for the delivery option and the payment method. */
export function ShippingOptionsScreen() {
  const { checkoutState, dispatch } = useCheckoutContext();
  const { checkoutData, email, isLoading } = checkoutState;
  const { options, selected, selectOption, confirmOption } = useShippingOption();
  const { choose, takeNewCard } = usePaymentChoice();
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  /** "next": the card form opens as soon as the payment sheet has closed. */
  const [cardPage, setCardPage] = useState<'closed' | 'next' | 'open'>('closed');
  const isBusy = getIsBusy(checkoutState);

  useDisableNav(isBusy);
  useRemoveApplePayPromo();
  useEffect(() => logCheckoutEvent('completeForm'), []);
  // The id is the dependency, not the object: a patched order may bring new option objects, and
  // the same choice would be logged again. A preselected option is logged too.
  const selectedId = selected?.shippingService.id;
  useEffect(() => {
    if (selectedId !== undefined) logCheckoutEvent('selectShipping');
  }, [selectedId]);

  const handleContinue = async () => {
    // False after a failure, or when the order turned out to be paid. The sheet must stay closed
    // then.
    if (!(await confirmOption())) return;
    setIsSheetOpen(true);
  };
  const selectPaymentOption = (code: PaymentMethodCodes) => {
    setIsSheetOpen(false);
    if (code !== 'CreditCard') {
      void choose(code);
      return;
    }
    // Keeps the step locked between the closing of the sheet and the opening of the form;
    // `openCardPage` ends it.
    dispatch(actionLoading(true));
    setCardPage('next');
  };
  const openCardPage = () => {
    // The sheet also closes for other methods or without a choice. `cardPage` is 'closed' then,
    // and no form may follow.
    if (cardPage !== 'next') return;
    setCardPage('open');
    dispatch(actionLoading(false));
  };
  const takeCard = (instrument: PaymentInstrument) => {
    // Continue is disabled for every value but 'closed', so the step would stay blocked when the
    // shopper comes back from the review.
    setCardPage('closed');
    takeNewCard(instrument);
  };

  const isLow = useIsWindowLow();
  // In a low window the lines scroll with the options and only the total stays above the button;
  // otherwise one call without `part` puts the totals below the list.
  const renderTotals = (part?: 'lines' | 'total') =>
    checkoutData && (
      <OrderTotals dataSource={checkoutData} part={part}>
        <PromoCodeRows checkout={checkoutData} hidePromoCode={checkoutState.isApplePayPromoAutoApplied} />
      </OrderTotals>
    );

  return (
    <MKContainer testID={shippingOptionsScreen.CONTAINER}>
      <StepBanner />
      <ScrollViewAboveBar>
        <MKView accessibilityRole="radiogroup" pVpx={30} useDefaultPadX {...inertProps(isBusy)}>
          <MKText accessibilityRole="header" bold mBpx={8} text={shippingOptionsTexts.title} />
          {options.map((option, index) => (
            <ShippingOptionsRow
              index={index}
              isSelected={option === selected}
              key={option.shippingService.id}
              onPress={() => selectOption(option)}
              shippingOption={option}
            />
          ))}
        </MKView>
        {isLow && renderTotals('lines')}
      </ScrollViewAboveBar>
      {renderTotals(isLow ? 'total' : undefined)}
      <MKButton
        disabled={!selected || isBusy || cardPage !== 'closed'}
        disableType={isLoading ? 'spin' : 'default'}
        onPress={() => void handleContinue()}
        testID={shippingOptionsScreen.CONTINUE_BTN}
        text={shippingOptionsTexts.continueButton}
        useBottomDefaults
      />
      <PaymentOptionModal
        onDismiss={openCardPage}
        onRequestClose={() => setIsSheetOpen(false)}
        paymentToken={getSavedCard(checkoutState)}
        selectPaymentOption={selectPaymentOption}
        visible={isSheetOpen}
      />
      {checkoutData && (
        <CardPageModal
          checkout={checkoutData}
          email={email}
          onCardAdded={takeCard}
          onRequestClose={() => setCardPage('closed')}
          visible={cardPage === 'open'}
        />
      )}
    </MKContainer>
  );
}
