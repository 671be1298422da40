import { makeSelectedAddressCompatibleWithForm } from '@/account/addressBook/formAddresses';
import { constants } from '@/api/constants';
import { getRefusal, isJudged } from '@/api/errors/failureKinds';
import { parseError } from '@/api/errors/parseError';
import { querifyApiCall } from '@/api/queryClient';
import { request } from '@/api/request';
import type { Send } from '@/api/request';
import { itemIsCity } from '@/components/organisms/countryStatePicker/addressValues';
import { sanitizeStringsInObject } from '@/localization/format/inputs';
import { IS_INTERNAL_BUILD } from '@/platform/build';
import type { CheckoutAddress } from '@/types/checkout';

import { isStateOptional } from './addressForm';
import type { PatchAddressFormData } from './addressForm';
import { getBagChoices, rememberBag } from './bagChoices';
import { chargeShape, checkoutShape, getShippingFromPatchedCheckout, promoCodeAnswerShape } from './order';
import type { CheckoutCharge, CheckoutResponse, ShippingOption } from './order';
import { getOrderedLines, orderBag } from './orderedBag';
import { checkoutUrls } from './redirectPage';

const { checkout } = constants.url_paths;

/** An address as the platform expects it in a change of the order. A saved address with an e-mail has this form too. */
export type PatchAddress = {
  id?: string;
  firstName: string;
  lastName: string;
  addressLine1: string;
  addressLine2?: string;
  city?: { name: string };
  state?: { name: string; code?: string; id?: number };
  zipCode: string;
  country: { id: number; name: string; alpha2Code?: string };
  phone: string;
  email?: string;
};

export type OrderedItem = { productId: number; merchantId: number; variantId: string; quantity: number };

/** What an order is made of: everything in a bag, or single items. */
export type BagIdOrItemList = string | OrderedItem[];

export function postCheckout({ bagIdOrItemList }: { bagIdOrItemList: BagIdOrItemList }) {
  const post = (content: object) =>
    request({
      name: 'postCheckout',
      method: 'POST',
      path: checkout.postCheckout,
      body: { ...content, usePaymentIntent: true },
      answer: checkoutShape,
      // An order that nobody gets to see stays unpaid. But it may keep the last pair, which the next one then lacks.
      isUrgent: true,
      patience: 20000,
    });
  return typeof bagIdOrItemList === 'string'
    ? orderBag(bagIdOrItemList, () => post({ bagId: bagIdOrItemList }))
    : post({ items: bagIdOrItemList });
}

const hasCode = (code: number) => (error: unknown) => String(parseError(error)?.errorCode) === String(code);

/** The platform refuses a request for an order because it has been paid. */
export const isOrderPaid = hasCode(10016);
/** The platform doesn't know the order. */
export const isOrderUnknown = hasCode(10018);

/** The order can't be changed any more, so the checkout has to continue with a new one. */
export const isOrderClosed = (error: unknown) => isOrderPaid(error) || isOrderUnknown(error);

const patchCheckout = (orderId: number, body: object) =>
  request({
    name: 'patchCheckout',
    method: 'PATCH',
    path: checkout.byOrderId(orderId),
    body: sanitizeStringsInObject(body),
    answer: checkoutShape,
  });

/** An empty change. The platform refuses it for an order that is paid or unknown. */
export const askForOrder = (orderId: number, send: Send) =>
  send({
    name: 'askForOrder',
    method: 'PATCH',
    path: checkout.byOrderId(orderId),
    body: {},
    mayBeRefused: true,
    isUrgent: true,
  });

type Addresses<Address> = { shippingAddress: Address; billingAddress: Address };
type Named = { firstName: string; lastName: string; addressLine1: string };

/** Marks orders of internal builds as tests, so that the warehouse doesn't ship them. */
function markTestOrder<Address extends Named>(
  addresses: Addresses<Address>,
  email: string | undefined,
): Addresses<Address> {
  if (!IS_INTERNAL_BUILD) return addresses;
  const names = { firstName: `OVTEST${email ?? ''}`, lastName: 'LIVE' };
  return {
    shippingAddress: { ...addresses.shippingAddress, ...names, addressLine1: 'Teste' },
    billingAddress: { ...addresses.billingAddress, ...names },
  };
}

function toPatchState(state: PatchAddressFormData['state']) {
  if (typeof state === 'string') return { name: state };
  return isStateOptional()
    ? { name: state?.name ?? '' }
    : { id: state?.id, name: state?.name, code: state?.code };
}

/** A form's address as the platform takes it, for an order or the address book. */
export const toPatchAddress = ({ city, country, state, ...fields }: PatchAddressFormData) => ({
  ...fields,
  city: { name: itemIsCity(city) ? city.name : city },
  country: { name: country.nativeName || country.name, id: country.platformId },
  state: toPatchState(state),
});

type FormPatch = {
  orderId: number;
  shippingFormData: PatchAddressFormData;
  billingFormData: PatchAddressFormData;
  isLoggedIn: boolean;
};

export const patchCheckoutWithForm = ({
  orderId,
  shippingFormData,
  billingFormData,
  isLoggedIn,
}: FormPatch) =>
  patchCheckout(orderId, {
    ...markTestOrder(
      { shippingAddress: toPatchAddress(shippingFormData), billingAddress: toPatchAddress(billingFormData) },
      shippingFormData.email,
    ),
    ...(!isLoggedIn && { email: shippingFormData.email }),
  });

type ShippingPatch = { orderId: number; shippingOption: ShippingOption };

export const patchCheckoutWithShippingMethod = ({ orderId, shippingOption }: ShippingPatch) =>
  patchCheckout(orderId, { shippingOption });

/** Gives another order the delivery that was chosen before, if that is still offered. */
export async function applyDeliveryAgain(
  order: CheckoutResponse,
  serviceId?: number,
): Promise<CheckoutResponse> {
  if (getShippingFromPatchedCheckout(order)?.shippingService.id === serviceId) return order;
  const shippingOption = order.shippingOptions.find(
    ({ shippingService }) => shippingService.id === serviceId,
  );
  return shippingOption ? patchCheckoutWithShippingMethod({ orderId: order.id, shippingOption }) : order;
}

export type QuickPatch = {
  orderId: number;
  isLoggedIn: boolean;
  shippingAddress: PatchAddress;
  /** The shipping address when left out. */
  billingAddress?: PatchAddress;
  shippingOption: ShippingOption;
};

export const quickPatchCheckout = ({
  orderId,
  isLoggedIn,
  shippingAddress,
  billingAddress = shippingAddress,
  shippingOption,
}: QuickPatch) =>
  patchCheckout(orderId, {
    ...markTestOrder({ shippingAddress, billingAddress }, shippingAddress.email),
    shippingOption,
    ...(!isLoggedIn && { email: shippingAddress.email }),
  });

/** The message of a refusal names the caller and the order, for the crash report. */
export async function postChargeCheckout(
  orderId: number,
  caller: string,
  send: Send = request,
): Promise<CheckoutCharge> {
  const name = `postChargeCheckout-${caller}`;
  const charge = await send({
    name,
    method: 'POST',
    path: checkout.postChargeCheckout(orderId),
    body: checkoutUrls,
    answer: chargeShape,
    readsErrorStatus: true,
  });
  if (charge.status !== 'Error') return charge;
  const developerMessage = 'Error charging the payment instrument';
  throw new Error(JSON.stringify({ customMessage: name, developerMessage, orderId }));
}

export const fetchCheckoutCharges = (orderId: number, chargeId: string, send: Send = request) =>
  send({
    name: 'fetchCheckoutCharges',
    path: checkout.fetchCheckoutCharges(orderId, chargeId),
    answer: chargeShape,
    readsErrorStatus: true,
    isUrgent: true,
  });

export const putPromoCode = (orderId: number, promocode: string) =>
  request({
    name: 'putPromoCode',
    method: 'PUT',
    path: checkout.putPromoCode(orderId),
    body: { promocode },
    answer: promoCodeAnswerShape,
  });

export const removePromoCode = (orderId: number) =>
  request({
    name: 'removePromoCode',
    method: 'DELETE',
    path: checkout.removePromoCode(orderId),
    answer: checkoutShape,
  });

/** Tells the shopper that an order doesn't get its promo code any more, with the platform's reason if it gives one. */
export type TellRefusal = (reason?: string) => void;

/**
 * Puts the code that was chosen for the bag on another order of it. One that is refused, because it has ended or the order
 * is too small, is left out, and tried again when the bag has changed.
 */
export async function applyCodeAgain(
  order: CheckoutResponse,
  tellRefusal: TellRefusal,
): Promise<CheckoutResponse> {
  const { promoCode } = getBagChoices();
  const lines = getOrderedLines(order) ?? '';
  if (!promoCode || promoCode.refusedFor === lines) return order;
  const { code, refusedFor } = promoCode;
  const keepChoices = rememberBag();
  try {
    const changes = await querifyApiCall({
      queryKey: ['putPromoCode', order.id],
      queryFn: () => putPromoCode(order.id, code),
    });
    keepChoices({ promoCode: { code } });
    return { ...order, ...changes };
  } catch (error) {
    if (!isJudged(error)) throw error;
    keepChoices({ promoCode: { code, refusedFor: lines } });
    // Once is enough, as long as the code doesn't count again in between.
    if (refusedFor === undefined) tellRefusal(getRefusal(error)?.message);
    return order;
  }
}

type NewOrder = {
  bagId: string;
  shippingFormData: PatchAddressFormData;
  billingFormData: PatchAddressFormData;
  isLoggedIn: boolean;
  tellRefusal: TellRefusal;
};

export async function postAndPatchNewCheckout({
  bagId,
  tellRefusal,
  ...addresses
}: NewOrder): Promise<CheckoutResponse> {
  const { id: orderId } = await postCheckout({ bagIdOrItemList: bagId });
  return applyCodeAgain(await patchCheckoutWithForm({ orderId, ...addresses }), tellRefusal);
}

const toFormData = (address: CheckoutAddress, email: string): PatchAddressFormData => ({
  ...address,
  ...makeSelectedAddressCompatibleWithForm(address),
  email,
});

type Recovery = {
  bagId: string;
  existingCheckout: CheckoutResponse;
  isLoggedIn: boolean;
  email: string;
  tellRefusal: TellRefusal;
};

/**
 * Creates a new order with the address and delivery of one that can't be used any more, as far as they are still offered,
 * and with the bag's promo code. The old order stays unpaid on the platform.
 */
export async function recoverCheckoutFromExistingCheckout({
  bagId,
  existingCheckout,
  isLoggedIn,
  email,
  tellRefusal,
}: Recovery): Promise<CheckoutResponse> {
  const { shippingAddress, billingAddress } = existingCheckout.checkoutOrder;
  const order = await postAndPatchNewCheckout({
    bagId,
    shippingFormData: toFormData(shippingAddress, email),
    billingFormData: toFormData(billingAddress, email),
    isLoggedIn,
    tellRefusal,
  });
  return applyDeliveryAgain(order, getShippingFromPatchedCheckout(existingCheckout)?.shippingService.id);
}
