import { queryClient } from '@/api/queryClient';
import { logCheckoutEvent } from '@/checkout/services/analytics';
import {
  getPaymentDetails,
  postAndVerifyPaymentInstrument,
  postSavedCard,
} from '@/checkout/services/instruments';
import type { PaymentInstrument } from '@/checkout/services/instruments';
import { logPaymentChoice } from '@/checkout/services/purchaseEvents';
import { getCatalogRegion } from '@/localization/locale';
import type { PaymentMethodCodes } from '@/localization/paymentMethodCodes';
import { shippingOptionsTexts } from '@/localization/texts/shippingOptionsTexts';
import { useClassicCheckoutNavigation } from '@/navigation/screenNavigation';
import { useUserId } from '@/session/hooks';

import { useCheckoutContext } from '../state/CheckoutProvider';
import {
  actionLoading,
  actionSetFlashBanner,
  actionSetSelectedPaymentInstrument,
  getSavedCard,
} from '../state/checkoutReducer';

/**
 * Stands in for a saved card that needs its security code. Its real instrument is created on the review screen, which
 * asks for the code.
 */
const CARD_WITHOUT_CODE = { method: 'CreditCard', data: { cardExpiryMonth: 0, cardExpiryYear: 0 } };

const describeFailure = (code: PaymentMethodCodes) => {
  if (code === 'PayPal') return shippingOptionsTexts.errorWithPayPal;
  return code === 'Alipay' ? shippingOptionsTexts.errorWithAlipay : shippingOptionsTexts.errorGeneric;
};

/** Creates the payment instrument for the selected method, and opens the review. */
export function usePaymentChoice() {
  const navigation = useClassicCheckoutNavigation();
  const userId = useUserId();
  const { checkoutState, dispatch } = useCheckoutContext();
  const { checkoutData, email } = checkoutState;

  /** Apple Pay is called without an instrument, which is created during payment. */
  const goToReview = (instrument?: Partial<PaymentInstrument>) => {
    logCheckoutEvent('selectPayment');
    dispatch(actionSetSelectedPaymentInstrument(instrument));
    dispatch(actionLoading(false));
    navigation.navigate(getCatalogRegion() === 'CN' ? 'CNReviewOrderScreen' : 'ReviewOrderScreen');
  };

  const createInstrument = async (code: PaymentMethodCodes): Promise<Partial<PaymentInstrument>> => {
    const details = getPaymentDetails({ order: checkoutData!, userId, billingEmail: email });
    if (code !== 'CreditCardEnding') {
      const instrument = await postAndVerifyPaymentInstrument({ ...details, paymentMethodCode: code });
      logPaymentChoice(checkoutData!, code);
      return instrument;
    }
    const card = getSavedCard(checkoutState)!;
    return card.forceCvvRequest ? CARD_WITHOUT_CODE : postSavedCard(details, card);
  };

  /** For everything but a new card. */
  const choose = async (code: PaymentMethodCodes) => {
    if (code === 'ApplePay') {
      goToReview();
      return;
    }
    dispatch(actionLoading(true));
    try {
      goToReview(await createInstrument(code));
    } catch {
      dispatch(actionLoading(false));
      dispatch(actionSetFlashBanner({ visible: true, text: describeFailure(code) }));
      // The card may have been deleted on another device.
      void queryClient.invalidateQueries({ queryKey: ['payment-tokens'] });
    }
  };

  const takeNewCard = (instrument: PaymentInstrument) => {
    logPaymentChoice(checkoutData!, instrument.method);
    goToReview(instrument);
  };

  return { choose, takeNewCard };
}
