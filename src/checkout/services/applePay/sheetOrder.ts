import type { PatchAddressFormData } from '../addressForm';
import { getShippingFromPatchedCheckout, sortShippingOptions } from '../order';
import type { CheckoutResponse } from '../order';
import { patchCheckoutWithForm, patchCheckoutWithShippingMethod } from '../orderRequests';

/** Sends the option of that id, or the cheapest where the order has none such. */
function sendOption(order: CheckoutResponse, id: unknown): Promise<CheckoutResponse> {
  const options = sortShippingOptions(order.shippingOptions);
  const chosen = options.find(({ shippingService }) => String(shippingService.id) === String(id));
  const shippingOption = chosen ?? options[0];
  if (!shippingOption) throw new Error('There is no way to deliver the order');
  return patchCheckoutWithShippingMethod({ orderId: order.id, shippingOption });
}

/**
 * The order behind an open sheet. One change follows the other, so that a slow one can't undo what the shopper has
 * chosen since; when one fails none follows.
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
    /** The platform takes a way of delivery only when it knows where to: until then the choice waits. */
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
