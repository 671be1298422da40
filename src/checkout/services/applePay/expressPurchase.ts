import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { validateAddressField } from '@/localization/format/inputs';
import { errorTexts } from '@/localization/texts/errorTexts';
import { createPaymentRequest } from '@/platform/paymentRequest';
import type { SheetAddress } from '@/platform/paymentRequest/types';

import { getInitialInputState, isStateOptional } from '../addressForm';
import { logApplePayCheckoutEvent, logPaymentInfo } from '../analytics';
import { getPaymentDetails, postAndVerifyPaymentInstrument } from '../instruments';
import { getShippingFromPatchedCheckout } from '../order';
import { postChargeCheckout, postCheckout } from '../orderRequests';
import type { BagIdOrItemList } from '../orderRequests';
import { openConfirmation } from '../openConfirmation';
import type { ConfirmedPayment } from '../openConfirmation';
import { chargeOrder, findPaymentThatWentThrough, noteCharge } from '../unsettledPayments';
import {
  createBillingFormFromApplePay,
  createShippingFormFromApplePay,
  getOVCStateAndCountryFromCodes,
} from './contacts';
import { applyApplePayPromoIfActive, handleApplePayError } from './makeApplePayRequest';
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
  /** Where the purchase begins. */
  checkoutContext: 'Cart' | 'PDP';
};

async function buy(purchase: Purchase): Promise<ConfirmedPayment> {
  const { bagIdOrItemList, userId, isLoggedIn, manuallyHandleApplePayError } = purchase;
  const isBag = typeof bagIdOrItemList === 'string';
  const created = await postCheckout({ bagIdOrItemList });
  const earlier = isBag && (await findPaymentThatWentThrough({ userId, order: created }));
  if (earlier) return earlier;

  const promoted = { ...created, ...(await applyApplePayPromoIfActive(created.id)) };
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
      if (paymentRequest.state === 'interactive') manuallyHandleApplePayError();
      await paymentRequest.abort();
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

  const paymentRequest = createPaymentRequest({
    method: getMethodData(),
    details: describe(),
    requestsContact: true,
    onShippingAddressChange: followAddress,
    onShippingOptionChange: id => describeAfter(order.chooseOption(id)),
  });

  const stopWhenClosed = () => {
    if (paymentRequest.state !== 'interactive') throw new Error('Aborted');
  };

  try {
    if (!(await paymentRequest.canMakePayment())) throw new Error(errorTexts.cannotMakeApplePay);
    const { paymentData, shippingContact, billingContact } = await paymentRequest.show();
    const agreedTotal = shownTotal;
    logApplePayCheckoutEvent('completeForm');
    const shippingForm = createShippingFormFromApplePay(shippingContact);
    const billingForm = createBillingFormFromApplePay(shippingContact, billingContact);
    if (!validateAddressField(shippingForm.addressLine1)) throw new Error(errorTexts.poBoxError);

    stopWhenClosed();
    await order.setAddresses(shippingForm, billingForm);
    stopWhenClosed();
    const ordered = order.get();
    if (ordered.checkoutOrder.grandTotal > agreedTotal) {
      throw new Error('The order costs more than the sheet has said');
    }
    const { email } = billingForm;
    const instrument = await postAndVerifyPaymentInstrument({
      paymentMethodCode: 'ApplePay',
      ...getPaymentDetails({ order: ordered, userId, billingEmail: email }),
      token: paymentData,
    });
    stopWhenClosed();
    const paid = { order: ordered, userId, email, paidWith: { method: 'ApplePay', instrument } };
    // `chargeOrder` recovers from a lost answer by looking at the bag, which says nothing about single items.
    const charge = await (isBag ? chargeOrder(paid, NAME) : postChargeCheckout(ordered.id, NAME));
    if (!isBag) noteCharge(paid, charge);
    if (charge.status !== 'Completed') throw new Error('Apple Pay Failed');
    await paymentRequest.complete('success');
    return paid;
  } catch (error) {
    throw await handleApplePayError({ error, typeOfReq: NAME, paymentRequest });
  }
}

/** Sells the bag or a single item through the sheet alone. Fails with "Aborted" when the shopper closes it. */
export async function makeApplePayRequestFromCartOrPDP(purchase: Purchase): Promise<void> {
  logApplePayCheckoutEvent('selectPayment');
  try {
    openConfirmation(await buy(purchase), purchase.checkoutContext);
  } catch (error) {
    throw bugsnagHandleError({ error, customMessage: `${NAME} final catch` });
  }
}
