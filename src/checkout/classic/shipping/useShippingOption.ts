/*
 * Works out which delivery options the order offers and which one is selected, and puts the choice
 * into the order. Selecting only stores an id in the checkout state and the bag choices; the order
 * is not changed until `confirmOption`. That patches the order, and when the error code is one
 * listed in `checkoutErrorCodes`, it first checks for a payment, then recreates the order and
 * sends the same option once more.
 */
import { useMemo } from 'react';

import { logEventWithParams } from '@/analytics/events';
import { getRefusal } from '@/api/errors/failureKinds';
import { parseError } from '@/api/errors/parseError';
import { keepBagChoices } from '@/checkout/services/bagChoices';
import { getShippingFromPatchedCheckout, sortShippingOptions } from '@/checkout/services/order';
import type { CheckoutResponse, ShippingOption } from '@/checkout/services/order';
import { patchCheckoutWithShippingMethod } from '@/checkout/services/orderRequests';
import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { shippingOptionsTexts } from '@/localization/texts/shippingOptionsTexts';
import { rememberMember } from '@/session/signedInMember';

import { useCheckoutContext } from '../state/CheckoutProvider';
import { actionLoading, actionSelectShippingService, actionSetCheckoutData } from '../state/checkoutReducer';
import { useConfirmation } from '../state/useConfirmation';
import { useRecreateOrder } from '../state/useRecreateOrder';
import { checkoutErrorCodes } from './checkoutErrorCodes';

const findOption = (options: ShippingOption[], id?: number) =>
  options.find(({ shippingService }) => shippingService.id === id);

/**
 * An error without a code is looked up as the key 'undefined'. `Object.hasOwn` keeps inherited
 * names such as 'toString' from matching.
 */
const mayNewOrderHelp = (error: unknown) =>
  Object.hasOwn(checkoutErrorCodes, String(parseError(error)?.errorCode));

function sendOption(order: CheckoutResponse, shippingOption: ShippingOption) {
  logEventWithParams('continuePaymentOptions', { shippingOption: shippingOption.shippingService.name });
  return patchCheckoutWithShippingMethod({ orderId: order.id, shippingOption });
}

/** The delivery options, the selected one, and the functions that select one and send it to the order. */
export function useShippingOption() {
  const { checkoutState, dispatch } = useCheckoutContext();
  const { checkoutData, selectedShippingServiceId } = checkoutState;
  const recreateOrder = useRecreateOrder();
  const setAlertProps = useSetAlertProps();
  const { thankIfPaid } = useConfirmation();

  const offered = checkoutData?.shippingOptions;
  const options = useMemo(() => sortShippingOptions(offered ?? []), [offered]);
  const ordered = checkoutData && getShippingFromPatchedCheckout(checkoutData);
  // What was selected may not be offered any more.
  const selected =
    findOption(options, selectedShippingServiceId) ?? findOption(options, ordered?.shippingService.id);

  const selectOption = ({ shippingService: { id } }: ShippingOption) => {
    dispatch(actionSelectShippingService(id));
    keepBagChoices({ shippingServiceId: id });
  };

  const sendToNewOrder = async (order: CheckoutResponse, { shippingService }: ShippingOption) => {
    const newOrder = await recreateOrder(order);
    // Stored before the option is sent, so that after a failed send the next attempt starts from
    // the new order, not from the refused one.
    dispatch(actionSetCheckoutData(newOrder));
    dispatch(actionLoading(true));
    const option = findOption(newOrder.shippingOptions, shippingService.id);
    // Ends in the outer catch of `confirmOption`, which unlocks the step before it shows the
    // alert.
    if (!option) throw new Error('The chosen delivery is not offered any more');
    return sendOption(newOrder, option);
  };

  /** Returns whether the order now has the selected option. */
  const confirmOption = async (): Promise<boolean> => {
    if (!checkoutData || !selected) return false;
    dispatch(actionLoading(true));
    const isSameMember = rememberMember();
    try {
      // The inner catch covers the first send only. An error from `sendToNewOrder` goes to the
      // outer one, so a call creates at most one new order.
      const changed = await sendOption(checkoutData, selected).catch(async error => {
        if (!mayNewOrderHelp(error)) throw error;
        if (await thankIfPaid()) return undefined;
        return sendToNewOrder(checkoutData, selected);
      });
      // Paid already: `thankIfPaid` has started the confirmation, so there is neither an order to
      // store nor an alert to show.
      if (!changed) return false;
      dispatch(actionSetCheckoutData(changed));
      return true;
    } catch (error) {
      dispatch(actionLoading(false));
      // Whose login has ended on the way is told that.
      if (!isSameMember()) return false;
      // With `||`, an empty message falls back to the general text as well.
      const subtitle = getRefusal(error)?.message || shippingOptionsTexts.errorSelectingShipping.subtitle;
      setAlertProps({ ...shippingOptionsTexts.errorSelectingShipping, subtitle });
      return false;
    }
  };

  return { options, selected, selectOption, confirmOption };
}
