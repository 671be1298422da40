/*
 * Holds the state of one checkout and the actions that make, change, renew and pay its order.
 * `initialize` creates the order, preselects the choices and sends them; `patchCheckout` sends
 * them again, and `resetCheckout` replaces the order while keeping them. Work on the order goes
 * through `inTurn`, and what waits for an answer asks `isStillOpen` before it writes, because
 * another checkout may have begun. The error "patch" can be tried again, whereas "fatal" needs a
 * new order. Before either is final, the store looks for an earlier payment that did go through.
 */
import { create } from 'zustand';
import { subscribeWithSelector } from 'zustand/middleware';

import { logEvent } from '@/analytics/events';
import { getRefusal, isFinalAnswer } from '@/api/errors/failureKinds';
import { keepBagChoices } from '@/checkout/services/bagChoices';
import { sortPaymentTokens, sortShippingOptions } from '@/checkout/services/order';
import { isOutdated, tellOfChangedBag } from '@/checkout/services/orderedBag';
import { applyCodeAgain, isOrderClosed } from '@/checkout/services/orderRequests';
import { explainRefusedOrder } from '@/checkout/services/payments/earlierPayments';
import { readdressPayments } from '@/checkout/services/payments/keptPayments';
import { getActiveUserProfile, getBagId, getIsRegisteredUser } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';

import { texts } from '../texts';
import { createOrderChanges, readChoices } from './orderChanges';
import { findUnfinishedPayment, findUsualMethod } from './payment';
import { createPaymentActions } from './paymentActions';
import { createPromoCodeActions } from './promoCodeActions';
import {
  fetchAddressesAndDefault,
  findPaidAddress,
  queryFetchAddresses,
  queryPatchCheckout,
  queryPostCheckout,
} from './requests';
import { INITIAL_CHECKOUT_STATE, isCreditCardPaymentToken, toPaidState } from './state';
import type { CheckoutActions, CheckoutStoreState } from './state';

/**
 * Everything about the order that is being placed. `initialize` resets it; until then it outlives the checkout's
 * screens, because the confirmation reads it.
 */
export const useCheckoutStore = create<CheckoutStoreState & CheckoutActions>()(
  subscribeWithSelector((set, get) => {
    // Shared with the promo code and payment actions below, so that their requests and those made
    // here stand in one queue and end with the same checkout.
    const orderChanges = createOrderChanges({ get, set });
    const { inTurn, startAnew, rememberCheckout, sendChoices } = orderChanges;

    let onPaidBefore: (() => void) | undefined;
    /** An order that can't be made or changed may have been paid. Returns whether the shopper is thanked for that. */
    const thankIfPaid = async (isStillOpen: () => boolean): Promise<boolean> => {
      const payment = await explainRefusedOrder();
      // Asked after the wait as well, because the shopper may have opened another checkout while
      // the payment was looked up.
      if (!payment || !isStillOpen()) return false;
      set(toPaidState(payment));
      onPaidBefore?.();
      return true;
    };

    /** There is no order. Returns whether the shopper is thanked. */
    const explainMissingOrder = async (isStillOpen: () => boolean): Promise<boolean> => {
      if (!isStillOpen()) return false;
      if (await thankIfPaid(isStillOpen)) return true;
      // `thankIfPaid` also returns false when the checkout was left meanwhile, so this has to ask
      // again before it writes the error.
      if (isStillOpen()) set({ isInitializing: false, error: 'fatal' });
      return false;
    };

    // `||` lets an empty reason fall back on the general text too. `showFlashBanner` would hide
    // the banner for an empty one.
    const tellOfCode = (reason?: string) => get().showFlashBanner(reason || texts.promoCodeError);
    const tellOfPatch = (error: unknown) => {
      get().showFlashBanner(getRefusal(error)?.message || texts.weveHadAProblem);
      set({ error: 'patch' });
    };

    const patchOrTell = async (isLoggedIn: boolean) => {
      const isStillOpen = rememberCheckout();
      try {
        await sendChoices(isLoggedIn);
      } catch (error) {
        if (!isStillOpen()) return;
        if (isOrderClosed(error) && (await thankIfPaid(isStillOpen))) return;
        if (!isStillOpen()) return;
        if (isOrderClosed(error) || isFinalAnswer(error)) {
          // Set before the renewal, which reads it as a sign that the shopper knows of a new
          // choice. If a delivery for 20 instead of 5 raises the total from 155 to 170, that alone
          // then causes no alert.
          set({ error: 'patch' });
          // A new order shows what is still offered.
          await get().resetCheckout();
        } else {
          tellOfPatch(error);
        }
      }
    };

    return {
      ...INITIAL_CHECKOUT_STATE,

      setError: error => set({ error }),
      setShippingAddress(shippingAddress) {
        keepBagChoices({ addressId: shippingAddress?.id });
        readdressPayments(shippingAddress?.id);
        set({ shippingAddress });
      },
      setBillingAddress: billingAddress => set({ billingAddress }),
      setShippingOption: shippingOption => set({ shippingOption }),
      // The security code belongs to the card that was chosen before, so it goes with each new
      // choice.
      setSelectedPaymentMethod: selectedPaymentMethod => set({ selectedPaymentMethod, selectedCardCVV: '' }),
      setNewlyAddedCreditCard: newlyAddedCreditCard => set({ newlyAddedCreditCard }),
      setShouldSaveCreditCard: shouldSaveCreditCard => set({ shouldSaveCreditCard }),
      setSelectedCardCVV: selectedCardCVV => set({ selectedCardCVV }),
      showFlashBanner: text => set({ flashBannerProps: { visible: text !== '', text } }),
      hideFlashBanner: () => set({ flashBannerProps: { visible: false, text: '' } }),
      setIsPromoCodeProcessing: isPromoCodeProcessing => set({ isPromoCodeProcessing }),
      setIsLoading: isLoading => set({ isLoading }),
      setCheckoutData: checkoutData => set({ checkoutData }),
      setPaymentWebViewIsVisible: paymentWebViewIsVisible => set({ paymentWebViewIsVisible }),

      setUseShippingAddressForBilling(useShippingAddressForBilling) {
        const { shippingAddress, userAddresses } = get();
        if (!shippingAddress) {
          throw new Error('cannot use setUseShippingAddressForBilling when no shippingAddress is set');
        }
        // The first saved address that isn't the shipping address. If there is none, the billing
        // address becomes undefined. The email comes from the shipping address.
        const other = userAddresses.find(({ id }) => id !== shippingAddress.id);
        const billingAddress = useShippingAddressForBilling
          ? shippingAddress
          : other && { ...other, email: shippingAddress.email };
        set({ useShippingAddressForBilling, billingAddress });
      },

      onPaymentTokenDelete: tokenId =>
        set(({ userPaymentTokens }) => ({
          userPaymentTokens: userPaymentTokens.filter(({ id }) => id !== tokenId),
        })),

      onAddressDelete(addressId) {
        const { userAddresses, shippingAddress, error } = get();
        set({ userAddresses: userAddresses.filter(({ id }) => id !== addressId) });
        // The deletion of some other address leaves the choice and its error alone.
        if (shippingAddress && shippingAddress.id !== addressId) return;
        // Without an address there is nothing to send again.
        set({ shippingAddress: undefined, error: error === 'patch' ? undefined : error });
      },

      async initialize({ bagId, userId, email, ...beginning }) {
        // Has to come before `rememberCheckout`: the other way round, this opening would end
        // itself along with the earlier one.
        startAnew();
        onPaidBefore = beginning.onPaidBefore;
        const isStillOpen = rememberCheckout();
        set({ ...INITIAL_CHECKOUT_STATE, isInitializing: true, isLoading: true });
        // Started within the turn but awaited after it. `patchOrTell` may renew the order, which
        // needs a turn of its own, so waiting inside would block both.
        let patching: Promise<void> | undefined;
        await inTurn(async () => {
          // `allSettled` lets the order go on without the addresses. A code that can't be applied
          // for a passing reason rejects the first promise, and counts as a missing order.
          const [created, known] = await Promise.allSettled([
            queryPostCheckout(bagId).then(order =>
              isStillOpen() ? applyCodeAgain(order, tellOfCode) : order,
            ),
            fetchAddressesAndDefault(userId, email),
          ]);
          if (created.status === 'rejected') {
            await explainMissingOrder(isStillOpen);
            return;
          }
          if (!isStillOpen()) return;
          const checkoutData = created.value;
          const { addresses, defaultShipping, defaultBilling } =
            known.status === 'fulfilled' ? known.value : { addresses: [] };
          const unfinished = findUnfinishedPayment(userId, checkoutData);
          // An unfinished payment's address goes before the default one, provided that it is still
          // saved.
          const paidAddress = findPaidAddress(addresses, unfinished?.addressId);
          const shippingAddress = paidAddress ? { ...paidAddress, email } : defaultShipping;
          const userPaymentTokens = sortPaymentTokens(checkoutData.userPaymentTokens);
          const selectedPaymentMethod = findUsualMethod(
            checkoutData,
            userPaymentTokens,
            unfinished?.paidWith,
          );
          if (selectedPaymentMethod) logEvent('paymentDetailsPrepopulated');
          logEvent('deliveryMethodPrepopulated');
          set({
            checkoutData,
            userAddresses: addresses,
            userPaymentTokens,
            shippingAddress,
            billingAddress: defaultBilling,
            shippingOption: sortShippingOptions(checkoutData.shippingOptions)[0],
            selectedPaymentMethod,
            shouldSaveCreditCard: !!email,
            isInitializing: false,
          });
          // The list may still arrive for the shopper to choose from. It doesn't choose an address
          // by itself.
          if (known.status === 'rejected') void get().refetchAddresses(userId);
          if (!shippingAddress) return;
          logEvent('shippingAddressPrepopulated');
          patching = patchOrTell(!!email);
        });
        await patching;
      },

      async patchCheckout(isLoggedIn) {
        const { checkoutData, error } = get();
        // "fatal": that order was to be replaced, and may be of another bag.
        if (!checkoutData || error === 'fatal' || !readChoices(get())) return;
        // Only the banner of a failed change goes. One about a promo code stays.
        if (error === 'patch') get().hideFlashBanner();
        set({ isLoading: true, error: undefined });
        await patchOrTell(isLoggedIn);
      },

      ...createPromoCodeActions({ get, set }, orderChanges, tellOfCode),

      async refetchAddresses(userId) {
        const userAddresses = await queryFetchAddresses(userId).catch(() => undefined);
        // The answer may come after somebody else has signed in, and must not show them these
        // addresses. A failed request leaves the present list as it is.
        const isSameShopper = getActiveUserProfile(getStoreState().user).id === userId;
        if (userAddresses && isSameShopper) set({ userAddresses });
      },

      async resetCheckout() {
        // Read before the state below is cleared. The former total and error decide later whether
        // a higher price needs an alert.
        const { selectedPaymentMethod, checkoutData: former, error } = get();
        const isStillOpen = rememberCheckout();
        set({
          charge: undefined,
          error: undefined,
          isLoading: true,
          isInitializing: true,
          // A typed card is attached to the old order's payment intent and can't be used for the new order.
          newlyAddedCreditCard: undefined,
          selectedPaymentMethod:
            selectedPaymentMethod?.method === 'CreditCard' ? undefined : selectedPaymentMethod,
        });
        return inTurn(async () => {
          // Read when the turn comes, so that choices made while earlier changes were running go
          // to the new order as well.
          const choices = readChoices(get());
          try {
            const { user } = getStoreState();
            const created = await queryPostCheckout(getBagId(user));
            const order = { isLoggedIn: getIsRegisteredUser(user), orderId: created.id };
            const keepOrder = (error: unknown) => {
              // A passing failure goes on to the outer `catch`. A final refusal keeps the new
              // order without the choices, because yet another order would be refused in the same
              // way.
              if (!isFinalAnswer(error)) throw error;
              // The chosen delivery isn't offered any more, say. The shopper has to choose from what the new order has.
              if (isStillOpen()) tellOfPatch(error);
              return created;
            };
            const patched = choices
              ? await queryPatchCheckout({ ...order, ...choices }).catch(keepOrder)
              : created;
            const renewed = await applyCodeAgain(patched, tellOfCode);
            if (!isStillOpen()) return false;
            // Taken from the created order, because the answer to a change may not list the cards.
            const userPaymentTokens = sortPaymentTokens(created.userPaymentTokens);
            set({ checkoutData: renewed, userPaymentTokens, isInitializing: false });
            const { grandTotal, promocode } = renewed.checkoutOrder;
            // From 155 to 170 is dearer, to 130 is not. An outdated bag is told of in either case,
            // even if the rise is explained.
            const isDearer = !!former && grandTotal > former.checkoutOrder.grandTotal;
            // The shopper knows of a choice that the former order lacked, and has been told of a lost code.
            const isExplained = error === 'patch' || promocode !== former?.checkoutOrder.promocode;
            const hasChanged = isOutdated(former) || (isDearer && !isExplained);
            if (hasChanged) tellOfChangedBag();
            // The chosen card may have been deleted on another device.
            const selected = get().selectedPaymentMethod;
            const isDeleted =
              isCreditCardPaymentToken(selected) &&
              !userPaymentTokens.some(({ id }) => id === selected.paymentToken.id);
            if (isDeleted) set({ selectedPaymentMethod: undefined });
            void get().autoApplyOrRemovePromoCode();
            return hasChanged;
          } catch {
            // True only if the shopper is thanked for an earlier payment. Otherwise the error
            // becomes "fatal", unless the checkout was left.
            return explainMissingOrder(isStillOpen);
          }
        });
      },

      showPaidOrder(payment, checkoutContext) {
        // Ends what is still going on in an earlier checkout.
        startAnew();
        set({ ...toPaidState(payment), checkoutContext });
      },

      ...createPaymentActions({ get, set }, orderChanges),
    };
  }),
);
