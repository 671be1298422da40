import type { PatchAddressFormData } from '../addressForm';
import { getShippingFromPatchedCheckout, sortShippingOptions } from '../order';
import type { CheckoutResponse } from '../order';
import { patchCheckoutWithForm, patchCheckoutWithShippingMethod } from '../orderRequests';

/** Sets the delivery option with this id, or the cheapest one when the order doesn't offer it. */
function sendOption(order: CheckoutResponse, id: unknown): Promise<CheckoutResponse> {
  const options = sortShippingOptions(order.shippingOptions);
  const chosen = options.find(({ shippingService }) => String(shippingService.id) === String(id));
  const shippingOption = chosen ?? options[0];
  if (!shippingOption) throw new Error('There is no way to deliver the order');
  return patchCheckoutWithShippingMethod({ orderId: order.id, shippingOption });
}

/**
 * The order that an open Apple Pay sheet works on. Changes are sent one after another, so that a slow answer can't
 * overwrite a newer choice. After a failed change no more are sent.
 */
export function createSheetOrder(created: CheckoutResponse, isLoggedIn: boolean) {
  let order = created;
  let hasAddress = false;
  let chosenId: string | undefined;

  let lastChange = Promise.resolve();
  const change = (send: () => Promise<CheckoutResponse>) => {
    lastChange = lastChange.then(async () => {
      order = await send();
    });
    return lastChange;
  };

  return {
    get: () => order,
    /** The platform accepts a delivery option only after the address. Until then the choice is just remembered. */
    chooseOption(id: string) {
      chosenId = id;
      return change(async () => (hasAddress ? sendOption(order, id) : order));
    },
    setAddresses: (shippingFormData: PatchAddressFormData, billingFormData = shippingFormData) =>
      change(async () => {
        const addresses = { shippingFormData, billingFormData };
        const moved = await patchCheckoutWithForm({ orderId: order.id, isLoggedIn, ...addresses });
        hasAddress = true;
        return sendOption(moved, chosenId ?? getShippingFromPatchedCheckout(moved)?.shippingService.id);
      }),
  };
}
