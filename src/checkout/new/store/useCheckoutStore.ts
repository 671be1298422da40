import { create } from 'zustand';
import { subscribeWithSelector } from 'zustand/middleware';

import { logEvent } from '@/analytics/events';
import { isGone, isRefused } from '@/api/errors/failureKinds';
import { getObjection } from '@/api/errors/parseError';
import { doFetchBagDetails } from '@/bag/operations';
import { sortPaymentTokens, sortShippingOptions } from '@/checkout/services/order';
import { isOrderClosed, putPromoCode } from '@/checkout/services/orderRequests';
import { findMissedPayment, readCharge } from '@/checkout/services/payments/earlierPayments';
import { getActiveUserProfile, getBagId, getIsRegisteredUser } from '@/session/slices/profile';
import { getStore, getStoreState } from '@/store/getStore';

import { texts } from '../texts';
import { describeBag } from './describeBag';
import { createOrderChanges, readChoices } from './orderChanges';
import { pay } from './payment';
import { createPromoCodeActions } from './promoCodeActions';
import {
  fetchAddressesAndDefault,
  queryFetchAddresses,
  queryPatchCheckout,
  queryPostCheckout,
} from './requests';
import { INITIAL_CHECKOUT_STATE, toPaidState } from './state';
import type { CheckoutActions, CheckoutStoreState } from './state';

const NOT_READY = 'Function should be prevented from being called in this state';

/**
 * Everything about the order that is being placed. `initialize` resets it; until then it outlives the checkout's
 * screens, because the confirmation reads it.
 */
export const useCheckoutStore = create<CheckoutStoreState & CheckoutActions>()(
  subscribeWithSelector((set, get) => {
    const orderChanges = createOrderChanges({ get, set });
    const { inTurn, startAnew, rememberCheckout, sendChoices } = orderChanges;

    let onPaidBefore: (() => void) | undefined;
    /** An order that can't be made or changed may have been paid. Returns whether the shopper is thanked for that. */
    const thankIfPaid = async (isStillOpen: () => boolean): Promise<boolean> => {
      const payment = await findMissedPayment();
      if (!payment || !isStillOpen()) return false;
      set(toPaidState(payment));
      onPaidBefore?.();
      return true;
    };

    /** A smaller order may not get the discount of the one before, which the shopper is told. */
    const applyCodeAgain = async (orderId: number, code?: string) => {
      try {
        return code ? await putPromoCode(orderId, code) : undefined;
      } catch (error) {
        if (!isRefused(error)) throw error;
        get().showFlashBanner(getObjection(error)?.message || texts.promoCodeError);
        return undefined;
      }
    };

    const patchOrTell = async (isLoggedIn: boolean) => {
      const isStillOpen = rememberCheckout();
      try {
        await sendChoices(isLoggedIn);
      } catch (error) {
        if (!isStillOpen()) return;
        if (isOrderClosed(error)) {
          const isThanked = await thankIfPaid(isStillOpen);
          if (!isThanked && isStillOpen()) await get().resetCheckout();
          return;
        }
        set({ error: 'patch', flashBannerProps: { visible: true, text: texts.weveHadAProblem } });
      }
    };

    return {
      ...INITIAL_CHECKOUT_STATE,

      setError: error => set({ error }),
      setShippingAddress: shippingAddress => set({ shippingAddress }),
      setBillingAddress: billingAddress => set({ billingAddress }),
      setShippingOption: shippingOption => set({ shippingOption }),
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

      onAddressDelete: addressId =>
        set(({ userAddresses, shippingAddress }) => ({
          userAddresses: userAddresses.filter(({ id }) => id !== addressId),
          shippingAddress: shippingAddress?.id === addressId ? undefined : shippingAddress,
        })),

      async initialize({ bagId, userId, email, ...beginning }) {
        startAnew();
        onPaidBefore = beginning.onPaidBefore;
        const isStillOpen = rememberCheckout();
        const orderedBag = describeBag();
        set({ ...INITIAL_CHECKOUT_STATE, orderedBag, isInitializing: true, isLoading: true });
        let patching: Promise<void> | undefined;
        await inTurn(async () => {
          const [created, known] = await Promise.allSettled([
            queryPostCheckout(bagId),
            fetchAddressesAndDefault(userId, email),
          ]);
          if (!isStillOpen()) return;
          if (created.status === 'rejected') {
            if (await thankIfPaid(isStillOpen)) return;
            // A bag that was bought elsewhere is empty, which closes the checkout.
            await getStore().dispatch(doFetchBagDetails());
            if (isStillOpen()) set({ isInitializing: false, error: 'fatal' });
            return;
          }
          const checkoutData = created.value;
          const { addresses, defaultShipping, defaultBilling } =
            known.status === 'fulfilled' ? known.value : { addresses: [] };
          const userPaymentTokens = sortPaymentTokens(checkoutData.userPaymentTokens);
          const paymentToken = userPaymentTokens.find(({ tokenExpired }) => !tokenExpired);
          if (paymentToken) logEvent('paymentDetailsPrepopulated');
          logEvent('deliveryMethodPrepopulated');
          set({
            checkoutData,
            userAddresses: addresses,
            userPaymentTokens,
            shippingAddress: defaultShipping,
            billingAddress: defaultBilling,
            shippingOption: sortShippingOptions(checkoutData.shippingOptions)[0],
            selectedPaymentMethod: paymentToken && { method: 'CreditCardEnding', paymentToken },
            shouldSaveCreditCard: !!email,
            isInitializing: false,
          });
          if (!defaultShipping) return;
          logEvent('shippingAddressPrepopulated');
          patching = patchOrTell(!!email);
        });
        await patching;
      },

      async patchCheckout(isLoggedIn) {
        if (!get().checkoutData || !readChoices(get())) return;
        if (get().error === 'patch') get().hideFlashBanner();
        set({ isLoading: true, error: undefined });
        await patchOrTell(isLoggedIn);
      },

      ...createPromoCodeActions({ get, set }, orderChanges),

      async refetchAddresses(userId) {
        const userAddresses = await queryFetchAddresses(userId).catch(() => undefined);
        const isSameShopper = getActiveUserProfile(getStoreState().user).id === userId;
        if (userAddresses && isSameShopper) set({ userAddresses });
      },

      async resetCheckout() {
        const { checkoutData, selectedPaymentMethod } = get();
        const choices = readChoices(get());
        const isStillOpen = rememberCheckout();
        set({
          charge: undefined,
          orderedBag: describeBag(),
          isLoading: true,
          isInitializing: true,
          // A typed card is attached to the old order's payment intent and can't be used for the new order.
          newlyAddedCreditCard: undefined,
          selectedPaymentMethod:
            selectedPaymentMethod?.method === 'CreditCard' ? undefined : selectedPaymentMethod,
        });
        await inTurn(async () => {
          try {
            const { user } = getStoreState();
            const created = await queryPostCheckout(getBagId(user));
            const order = { isLoggedIn: getIsRegisteredUser(user), orderId: created.id };
            const patched = choices ? await queryPatchCheckout({ ...order, ...choices }) : created;
            const withCode = await applyCodeAgain(created.id, checkoutData?.checkoutOrder.promocode);
            if (isStillOpen()) set({ checkoutData: { ...patched, ...withCode }, isInitializing: false });
          } catch {
            if (!isStillOpen()) return;
            const isThanked = await thankIfPaid(isStillOpen);
            if (!isThanked && isStillOpen()) set({ isInitializing: false, error: 'fatal' });
          }
        });
      },

      async followBag() {
        const { checkoutData, orderedBag } = get();
        const currentBag = describeBag();
        if (!checkoutData || orderedBag === currentBag) return false;
        if (!orderedBag) {
          set({ orderedBag: currentBag });
          return false;
        }
        await get().resetCheckout();
        return true;
      },

      showPaidOrder(payment, checkoutContext) {
        // Ends what is still going on in an earlier checkout.
        startAnew();
        set({ ...toPaidState(payment), checkoutContext });
      },

      async placeOrder({ userId, onSuccess, onError, onWebViewRedirect }) {
        if (await get().followBag()) return;
        const {
          shippingAddress,
          billingAddress,
          checkoutData: order,
          selectedPaymentMethod: selected,
        } = get();
        if (!shippingAddress || !order || !selected) throw new Error(NOT_READY);
        const { shouldSaveCreditCard, selectedCardCVV } = get();
        const email = shippingAddress.email ?? '';
        const billingEmail = billingAddress?.email ?? email;

        set({ isLoading: true });
        const outcome = await inTurn(async () => {
          const card = { shouldSaveCreditCard, selectedCardCVV };
          const result = await pay({ order, selected, userId, email, billingEmail, ...card });
          if (selected.method !== 'CreditCard') set({ newlyAddedCreditCard: undefined });
          if (result.kind === 'redirected') set({ charge: result.charge, paymentWebViewIsVisible: true });
          if ('payment' in result) set(toPaidState(result.payment));
          // A payment in another browser tab has taken the typed card off the order.
          if (selected.method === 'CreditCard' && result.kind === 'failed' && isGone(result.error)) {
            set({ newlyAddedCreditCard: undefined, selectedPaymentMethod: undefined });
          }
          return result.kind;
        });
        if (outcome !== 'failed' && outcome !== 'closed') set({ selectedCardCVV: '' });
        if (outcome === 'redirected') onWebViewRedirect();
        else if (outcome === 'failed') onError();
        else if (outcome !== 'closed') onSuccess();
      },

      async verifyCheckoutChargeStatus({ onSuccess, onError }) {
        const { checkoutData, charge } = get();
        if (!checkoutData || !charge) throw new Error(NOT_READY);
        set({ isLoading: true, error: undefined });
        const status = await inTurn(async () => {
          try {
            const fresh = await readCharge(checkoutData.id, charge.id);
            const { status, redirectUrl = charge.redirectUrl } = fresh;
            if (status === 'Completed') set({ charge: undefined });
            if (status !== 'Processing' || redirectUrl === charge.redirectUrl) return status;
            set({ charge: fresh, paymentWebViewIsVisible: true });
          } catch {
            set({ error: 'fetchCharges' });
          }
          return undefined;
        });
        if (status === 'Completed') onSuccess();
        // The payment page was closed unpaid, or the payment was refused. Another attempt needs a new order.
        if (status === 'Processing' || status === 'Error') void get().resetCheckout();
        if (status === 'Error') onError();
      },
    };
  }),
);
