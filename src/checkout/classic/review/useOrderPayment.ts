import { useRef, useState } from 'react';

import { getRefusal } from '@/api/errors/failureKinds';
import { makeApplePayRequest } from '@/checkout/services/applePay/makeApplePayRequest';
import {
  getPaymentDetails,
  postAndVerifyPaymentInstrument,
  postSavedCard,
} from '@/checkout/services/instruments';
import type { PaymentInstrument } from '@/checkout/services/instruments';
import { getShippingFromPatchedCheckout } from '@/checkout/services/order';
import type { CheckoutResponse, PaymentToken } from '@/checkout/services/order';
import { isOutdated } from '@/checkout/services/orderedBag';
import { isWallet } from '@/checkout/services/paymentMethods';
import { settleCharge } from '@/checkout/services/payments/earlierPayments';
import type { KeptPayment } from '@/checkout/services/payments/keptPayments';
import { explainFailure, payOrder } from '@/checkout/services/payments/payOrder';
import type { PaymentFailure, PaymentResult } from '@/checkout/services/payments/payOrder';
import type { PageEnd } from '@/checkout/services/redirectPage';
import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { cnReviewOrderTexts } from '@/localization/texts/cnReviewOrderTexts';
import { commonTexts } from '@/localization/texts/commonTexts';
import { errorTexts } from '@/localization/texts/errorTexts';
import { reviewOrderTexts } from '@/localization/texts/reviewOrderTexts';
import { shippingOptionsTexts } from '@/localization/texts/shippingOptionsTexts';
import { getFirstStep } from '@/navigation/navigateToCheckout';
import { useClassicCheckoutNavigation } from '@/navigation/screenNavigation';
import { useLeaveWhenDone } from '@/navigation/useDisableNav';
import { useUserId } from '@/session/hooks';

import { useCheckoutContext } from '../state/CheckoutProvider';
import {
  actionLoading,
  actionSetChargeId,
  actionSetCheckoutData,
  actionSetFlashBanner,
  actionSetIsApplePayPromoAutoApplied,
  actionSetSelectedPaymentInstrument,
  actionShouldRemoveApplePayPromo,
  getIsBusy,
} from '../state/checkoutReducer';
import { useConfirmation } from '../state/useConfirmation';
import { useRecreateOrder } from '../state/useRecreateOrder';

type Options = {
  /** Names the screen in crash reports. */
  caller: string;
  onCharge?: (order: CheckoutResponse) => void;
};

const getShippingId = (order: CheckoutResponse) => getShippingFromPatchedCheckout(order)?.shippingService.id;
const getTotal = ({ checkoutOrder }: CheckoutResponse) => checkoutOrder.grandTotal;

/**
 * Pays an order, and handles failed payments. Each function takes the order as an argument, because the checkout's
 * state may hold another one by the time of an answer.
 */
export function useOrderPayment({ caller, onCharge }: Options) {
  const navigation = useClassicCheckoutNavigation();
  const setAlertProps = useSetAlertProps();
  const userId = useUserId();
  const { checkoutState, dispatch } = useCheckoutContext();
  const { email, isApplePayPromoAutoApplied, selectedPaymentInstrument } = checkoutState;
  const recreateOrder = useRecreateOrder();
  const { isBusy, thank, thankIfPaid } = useConfirmation();
  const [hasFailed, setHasFailed] = useState(false);
  /** A payment page was opened for the order, which may still get paid there. */
  const [hasOpenedPage, setHasOpenedPage] = useState(false);
  const [page, setPage] = useState<{ redirectUrl?: string; payment: KeptPayment }>();

  const [goToShippingOptions] = useLeaveWhenDone(getIsBusy(checkoutState), () =>
    navigation.navigate('ShippingOptionsScreen'),
  );

  const isUnderWay = useRef(false);
  /** Ignores presses that arrive late: an alert, for example, calls its handler only when it has closed. */
  const alone = async (step: () => Promise<void>) => {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    await step();
    isUnderWay.current = false;
  };

  const getDetails = (order: CheckoutResponse) => getPaymentDetails({ order, userId, billingEmail: email });

  /** For an order that could not be replaced. */
  const tellOfTrouble = (order: CheckoutResponse, error: unknown) => {
    dispatch(actionLoading(false));
    // The checkout follows the bag, which shows what has sold out.
    if (isOutdated(order)) return;
    const texts = reviewOrderTexts.errorRecreatingOrder;
    setAlertProps({
      ...texts,
      subtitle: getRefusal(error)?.message || texts.subtitle,
      disableCloseX: true,
      buttonProps: { text: commonTexts.okay, onPress: () => navigation.navigate(getFirstStep()) },
    });
  };

  /** Replaces the order by a new one. Returns nothing when the old order turns out to be paid. */
  const replaceOrder = async (order: CheckoutResponse): Promise<CheckoutResponse | undefined> => {
    dispatch(actionLoading(true));
    dispatch(actionSetChargeId(''));
    try {
      const newOrder = await recreateOrder(order);
      dispatch(actionSetCheckoutData(newOrder));
      dispatch(actionSetIsApplePayPromoAutoApplied(false));
      return newOrder;
    } catch (error) {
      if (await thankIfPaid()) return undefined;
      throw error;
    }
  };

  const chooseAnotherPayment = async (order: CheckoutResponse) => {
    try {
      if (await replaceOrder(order)) goToShippingOptions();
    } catch (error) {
      tellOfTrouble(order, error);
    }
  };

  /** To the delivery options. An order whose payment was attempted may still get paid, so it gives way to a new one. */
  const goBack = (order: CheckoutResponse) => {
    if (isBusy) return;
    if (hasFailed || hasOpenedPage) {
      void alone(() => chooseAnotherPayment(order));
      return;
    }
    dispatch(actionShouldRemoveApplePayPromo(isApplePayPromoAutoApplied));
    navigation.navigate('ShippingOptionsScreen');
  };

  const tellOfFailure = (order: CheckoutResponse, method: string, failure?: PaymentFailure) => {
    // An order that nobody has begun to pay can be paid as it is by the next press.
    const needsNewOrder = failure?.reason !== 'unreachable' || hasOpenedPage;
    setHasFailed(needsNewOrder);
    dispatch(actionLoading(false));
    const texts = method === 'Alipay' ? cnReviewOrderTexts : reviewOrderTexts;
    const retry = { text: commonTexts.retry, onPress: () => void alone(() => chooseAnotherPayment(order)) };
    setAlertProps({
      ...texts.errorChargingOrder,
      subtitle: (failure && explainFailure(failure)) || texts.errorChargingOrder.subtitle,
      ...(isWallet(method) && needsNewOrder && { button2Props: retry }),
    });
  };

  const follow = (result: PaymentResult, order: CheckoutResponse, method: string) => {
    // This attempt takes the place of one whose outcome could not be read.
    dispatch(actionSetChargeId(result.kind === 'redirected' ? result.charge.id : ''));
    if (result.kind === 'closed') dispatch(actionLoading(false));
    else if (result.kind === 'failed') tellOfFailure(order, method, result);
    else if (result.kind === 'redirected') {
      setHasOpenedPage(true);
      setPage({ redirectUrl: result.charge.redirectUrl, payment: result.payment });
    } else thank(result.payment);
  };

  const charge = async (order: CheckoutResponse, instrument: PaymentInstrument) => {
    const { id: keepId, method } = instrument;
    dispatch(actionLoading(true));
    setHasOpenedPage(false);
    const attach = async () => {
      onCharge?.(order);
      return { order, userId, email, paidWith: { method, instrument } };
    };
    follow(await payOrder({ order, keepId, attach, caller }), order, method);
  };

  const chargeNew = async (order: CheckoutResponse, making: Promise<PaymentInstrument>) => {
    dispatch(actionLoading(true));
    const instrument = await making;
    dispatch(actionSetSelectedPaymentInstrument(instrument));
    await charge(order, instrument);
  };

  /** Cards that need their security code get their payment instrument here, and not when they are selected. */
  const payWithCode = async (order: CheckoutResponse, card: PaymentToken, code: string) => {
    try {
      await chargeNew(order, postSavedCard(getDetails(order), card, code));
    } catch {
      dispatch(actionLoading(false));
      dispatch(actionSetFlashBanner({ visible: true, text: shippingOptionsTexts.errorGeneric }));
    }
  };

  const payByApplePay = async (order: CheckoutResponse) => {
    dispatch(actionLoading(true));
    const result = await makeApplePayRequest({ order, userId, email, billingEmail: email });
    follow(result, order, 'ApplePay');
  };

  /** Called when a payment page has closed. Only the charge's status shows whether the order was paid. */
  const followPage = async (payment: KeptPayment, isFinished?: boolean) => {
    const { order, paidWith } = payment;
    setPage(undefined);
    dispatch(actionLoading(true));
    try {
      const { state } = await settleCharge(payment, isFinished);
      dispatch(actionSetChargeId(''));
      if (state === 'paid') thank(payment);
      else if (state === 'unpaid') tellOfFailure(order, paidWith.method);
      else dispatch(actionLoading(false));
    } catch {
      // The order may have been paid, so only the status check is repeated.
      dispatch(actionLoading(false));
      const buttonProps = { text: commonTexts.retry, onPress: () => void alone(() => followPage(payment)) };
      setAlertProps({ title: errorTexts.genericAPIError, buttonProps });
    }
  };

  /**
   * Pays a new order with the same wallet. When its delivery or its total differs, the shopper returns to the delivery
   * options, and sees both before anything is paid.
   */
  const payAgain = async (order: CheckoutResponse) => {
    const method = selectedPaymentInstrument?.method;
    try {
      const newOrder = await replaceOrder(order);
      if (!newOrder) return;
      const isSame =
        getShippingId(newOrder) === getShippingId(order) && getTotal(newOrder) === getTotal(order);
      if (!isSame || !method || !isWallet(method)) {
        goToShippingOptions();
        return;
      }
      const details = { ...getDetails(newOrder), paymentMethodCode: method };
      await chargeNew(newOrder, postAndVerifyPaymentInstrument(details));
    } catch (error) {
      tellOfTrouble(order, error);
    }
  };

  return {
    isBusy,
    hasFailed,
    hasOpenedPage,
    /** For the page of a provider or a bank. */
    pageProps: {
      visible: !!page,
      redirectUrl: page?.redirectUrl,
      onClose: (end?: PageEnd) => void (page && alone(() => followPage(page.payment, end === 'finished'))),
    },
    charge: (order: CheckoutResponse, instrument: PaymentInstrument) =>
      alone(() => charge(order, instrument)),
    payWithCode: (order: CheckoutResponse, card: PaymentToken, code: string) =>
      alone(() => payWithCode(order, card, code)),
    payAgain: (order: CheckoutResponse) => alone(() => payAgain(order)),
    payByApplePay: (order: CheckoutResponse) => alone(() => payByApplePay(order)),
    chooseAnotherPayment: (order: CheckoutResponse) => alone(() => chooseAnotherPayment(order)),
    goBack,
  };
}
