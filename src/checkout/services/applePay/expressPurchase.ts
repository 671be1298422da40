import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { openConfirmation } from '@/checkout/openConfirmation';
import { createPaymentRequest } from '@/platform/paymentRequest';
import { SheetClosedError } from '@/platform/paymentRequest/SheetClosedError';
import type { SheetAddress } from '@/platform/paymentRequest/types';
import { holdGuest } from '@/session/operations/guest';

import { getInitialInputState, isDeliverable, isStateOptional } from '../addressForm';
import { logApplePayCheckoutEvent, logPaymentInfo } from '../analytics';
import { getShippingFromPatchedCheckout } from '../order';
import type { CheckoutResponse } from '../order';
import { isOutdated, tellOfChangedBag, untilBagIsAtRest } from '../orderedBag';
import { applyCodeAgain, postCheckout } from '../orderRequests';
import type { BagIdOrItemList, TellRefusal } from '../orderRequests';
import { explainRefusedOrder } from '../payments/earlierPayments';
import { PaymentError } from '../payments/PaymentError';
import type { PaymentResult } from '../payments/payOrder';
import {
  createBillingFormFromApplePay,
  createShippingFormFromApplePay,
  getOVCStateAndCountryFromCodes,
  readRegion,
} from './contacts';
import { applyApplePayPromoIfActive } from './makeApplePayRequest';
import { attachApplePay, payThroughSheet } from './payThroughSheet';
import { getDetailsData, getMethodData } from './sheetDetails';
import { createSheetOrder } from './sheetOrder';

const NAME = 'makeApplePayRequestFromCartOrPDP';

export type Purchase = {
  /** The whole bag, or single items without it. */
  bagIdOrItemList: BagIdOrItemList;
  userId: number;
  isLoggedIn: boolean;
  /** Called when a change made in the sheet has failed, just before the sheet is closed. */
  manuallyHandleApplePayError: () => void;
  /** Called when the bag's promo code is refused. No sheet opens then, since it would cover the message. */
  tellRefusal: TellRefusal;
  /** Where the purchase begins. */
  checkoutContext: 'Cart' | 'PDP';
};

async function buy(
  promoted: CheckoutResponse,
  { userId, isLoggedIn, manuallyHandleApplePayError }: Purchase,
): Promise<PaymentResult> {
  logPaymentInfo(promoted, 'ApplePay');
  const order = createSheetOrder(promoted, isLoggedIn);

  let shownTotal = 0;
  const describe = () => {
    shownTotal = order.get().checkoutOrder.grandTotal;
    const selectedId = getShippingFromPatchedCheckout(order.get())?.shippingService.id;
    return getDetailsData(order.get(), { selectedId });
  };
  const describeAfter = async (change: Promise<void>) => {
    try {
      await change;
      return describe();
    } catch {
      // The request has been reported.
      if (sheet.state === 'interactive') manuallyHandleApplePayError();
      await sheet.abort();
      return undefined;
    }
  };
  /**
   * Until the payment the sheet reveals only city, state, postal code and country. The platform needs a complete
   * address, so placeholders fill the rest.
   */
  const followAddress = async ({ city, region, postalCode, country }: SheetAddress) => {
    if (!city || !postalCode || !country || (!region && !isStateOptional())) return undefined;
    logApplePayCheckoutEvent('selectShipping');
    const { ovcState: state, ovcCountry } = getOVCStateAndCountryFromCodes({
      stateCode: region,
      countryCode: country,
    });
    const known = { city, zipCode: postalCode, state, country: ovcCountry };
    return describeAfter(order.setAddresses(getInitialInputState(known, { fillBlankValues: true })));
  };
  const sheet = createPaymentRequest({
    method: getMethodData(),
    details: describe(),
    requestsContact: true,
    onShippingAddressChange: followAddress,
    onShippingOptionChange: id => describeAfter(order.chooseOption(id)),
  });

  return payThroughSheet(sheet, {
    order: promoted,
    caller: NAME,
    async attach({ paymentData, shippingContact, billingContact }) {
      const agreedTotal = shownTotal;
      logApplePayCheckoutEvent('completeForm');
      const shippingForm = createShippingFormFromApplePay(shippingContact);
      const billingForm = createBillingFormFromApplePay(shippingContact, billingContact);
      if (!isDeliverable(shippingForm)) throw new PaymentError('postOfficeBox');

      await order.setAddresses(shippingForm, billingForm);
      const ordered = order.get();
      if (ordered.checkoutOrder.grandTotal > agreedTotal) {
        throw new Error('The order costs more than the sheet has said');
      }
      const { email } = billingForm;
      const payer = { userId, email, billingEmail: email };
      const payment = await attachApplePay({ order: ordered, ...payer }, paymentData);
      if (sheet.state !== 'interactive') throw new SheetClosedError();
      return payment;
    },
  });
}

async function orderAndBuy(purchase: Purchase): Promise<PaymentResult> {
  const { bagIdOrItemList, checkoutContext, tellRefusal } = purchase;
  let hasLostCode = false;
  const createOrder = async () => {
    const [created] = await Promise.all([postCheckout({ bagIdOrItemList }), readRegion()]);
    const noteRefusal: TellRefusal = reason => {
      hasLostCode = true;
      tellRefusal(reason);
    };
    const order = checkoutContext === 'Cart' ? await applyCodeAgain(created, noteRefusal) : created;
    return { ...order, ...(await applyApplePayPromoIfActive(order.id)) };
  };

  const letGuestGo = holdGuest();
  try {
    let order = await createOrder();
    await untilBagIsAtRest();
    // The shopper has changed the bag while nothing was to be seen of the sheet.
    if (isOutdated(order)) order = await createOrder();
    if (hasLostCode) return { kind: 'closed' };
    const result = await buy(order, purchase);
    if (result.kind === 'closed' && isOutdated(order)) tellOfChangedBag();
    return result;
  } catch (error) {
    // A paid bag is empty, so no order can be created from it.
    const payment = await explainRefusedOrder();
    return payment ? { kind: 'placed', payment } : { kind: 'failed', reason: 'other', error };
  } finally {
    letGuestGo();
  }
}

/** Sells the bag or a single item through the sheet alone, and opens the confirmation. */
export async function makeApplePayRequestFromCartOrPDP(purchase: Purchase): Promise<PaymentResult> {
  logApplePayCheckoutEvent('selectPayment');
  const result = await orderAndBuy(purchase);
  if (result.kind === 'placed') openConfirmation(result.payment, purchase.checkoutContext);
  if (result.kind === 'failed') {
    bugsnagHandleError({ error: result.error, customMessage: `${NAME} final catch` });
  }
  return result;
}
