import { useCallback, useEffect } from 'react';

import { firebaseAnalytics } from '@/analytics/firebaseAnalytics';
import { postBluecoreIdentifyEvent } from '@/analytics/marketing/bluecore';
import { useReportUserDYEvent } from '@/analytics/personalisation/hooks';
import { safelyLogFirebase } from '@/analytics/safelyLogFirebase';
import { getFirebaseCheckoutItem } from '@/catalog/analytics/itemParams';
import { logPaymentInfo } from '@/checkout/services/analytics';
import { getShippingFromPatchedCheckout } from '@/checkout/services/order';
import type { CheckoutItem, CheckoutOrder, CheckoutResponse } from '@/checkout/services/order';
import { tagOrderWithCorrelationId } from '@/checkout/services/tagOrderWithCorrelationId';
import { getNumFromPrice } from '@/localization/format/prices';
import { getCurrencyCodeFromRegion } from '@/localization/locale';
import { createBranchUniversalObject, logBranchEvent } from '@/platform/deepLinks';

import type { CheckoutStoreState } from './store/state';
import { useCheckoutStore } from './store/useCheckoutStore';

/** What the shop's partners learn of a purchase. Nobody waits for any of it, and nothing here can fail. */

export function postBluecoreAndDYEvents(checkoutData: CheckoutResponse, email = ''): void {
  const { firstName, lastName } = checkoutData.checkoutOrder.billingAddress;
  postBluecoreIdentifyEvent({ email, first_name: firstName, last_name: lastName }).catch(() => undefined);
}

function logPaymentChoice(checkoutData: CheckoutResponse, method: string) {
  logPaymentInfo(checkoutData, method);
  const { currency, grandTotal: revenue, promocode: coupon = '' } = checkoutData.checkoutOrder;
  const customData = { paymentOption: method, fromScreen: 'ShippingOptions' };
  const params = { coupon, currency, revenue, customData };
  logBranchEvent({ eventName: 'AddPaymentInfo', params }).catch(() => undefined);
}

/** Logs every choice of a payment, that of the checkout itself among them. */
export const useSelectPaymentLogEffect = () =>
  useEffect(
    () =>
      useCheckoutStore.subscribe(
        ({ selectedPaymentMethod }) => selectedPaymentMethod,
        selected => {
          const { checkoutData } = useCheckoutStore.getState();
          if (selected && checkoutData) logPaymentChoice(checkoutData, selected.method);
        },
      ),
    [],
  );

/** Tags the first order that a checkout makes. */
export const useTagCorrelationIDEffect = () =>
  useEffect(() => {
    let isTagged = false;
    return useCheckoutStore.subscribe(
      ({ isInitializing }) => isInitializing,
      isInitializing => {
        const orderId = useCheckoutStore.getState().checkoutData?.id;
        if (isInitializing || isTagged || orderId === undefined) return;
        isTagged = true;
        void tagOrderWithCorrelationId(orderId);
      },
    );
  }, []);

export function useReportDYPurchase({ grandTotal, orderId, items }: CheckoutOrder) {
  const report = useReportUserDYEvent();
  return useCallback(() => {
    const cart = items.map(({ productId, quantity, price }) => ({
      productId: String(productId),
      quantity,
      itemPrice: price?.priceInclTaxes ?? 0,
    }));
    const purchase = { value: grandTotal, currency: getCurrencyCodeFromRegion(), cart };
    const properties = { dyType: 'purchase-v1', uniqueTransactionId: orderId, ...purchase } as const;
    report({ events: [{ name: 'Purchase', properties }] });
  }, [report, grandTotal, orderId, items]);
}

const describeContent = ({ productId, price, quantity }: CheckoutItem) => {
  const sku = String(productId);
  const contentMetadata = { sku, price: String(getNumFromPrice(price?.formattedPrice)), quantity };
  return createBranchUniversalObject({ canonicalIdentifier: sku, properties: { contentMetadata } });
};

async function logBranchPurchase(
  { checkoutOrder: order }: CheckoutResponse,
  worth: { currency: string; shipping?: number },
  fromScreen: string,
) {
  await logBranchEvent({
    eventName: 'Purchase',
    params: {
      ...worth,
      transactionID: String(order.id),
      revenue: order.grandTotal,
      tax: order.totalDomesticTaxes || order.totalTaxes,
      customData: { fromScreen },
    },
    contentItems: await Promise.all(order.items.map(describeContent)),
  });
}

/** The link service knows a purchase by the order's id, the others by the number that the shopper sees. */
export function logPurchaseEvents(
  checkoutData: CheckoutResponse,
  fromScreen: CheckoutStoreState['checkoutContext'],
): void {
  const {
    promocode: coupon,
    items,
    totalTaxes: tax,
    orderId,
    grandTotal: value,
  } = checkoutData.checkoutOrder;
  const shipping = getShippingFromPatchedCheckout(checkoutData)?.price;
  const worth = { currency: getCurrencyCodeFromRegion(), shipping };
  void safelyLogFirebase(
    () =>
      firebaseAnalytics.logPurchase({
        ...worth,
        coupon,
        items: items.map(getFirebaseCheckoutItem),
        tax,
        transaction_id: orderId,
        value,
      }),
    'logPurchase',
  );
  logBranchPurchase(checkoutData, worth, fromScreen).catch(() => undefined);
}
