import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef } from 'react';

import { openAppStoreRatingPromptModal } from '@/account/rateTheApp/openAppStoreRatingPromptModal';
import { useShouldShowRateTheApp } from '@/account/rateTheApp/useShouldShowRateTheApp';
import { firebaseAnalytics, safelyLogFirebase } from '@/analytics/firebaseAnalytics';
import { postBluecoreIdentifyEvent } from '@/analytics/marketing/bluecore';
import { useReportUserDYEvent } from '@/analytics/personalisation/hooks';
import { useFetchBagDetails } from '@/bag/hooks';
import { getFirebaseCheckoutItem } from '@/catalog/analytics/itemParams';
import type { CheckoutLine } from '@/catalog/model/types';
import { useTrueAfter } from '@/hooks/timers';
import { getNumFromPrice } from '@/localization/format/prices';
import { doUseReward } from '@/loyalty/redeemReward';
import { createBranchUniversalObject, logBranchEvent } from '@/platform/deepLinks';
import { getTimeStamp, removeOneSignalTags, setOneSignalTags } from '@/platform/push/tags';
import { useSetUserDateTimeFlag } from '@/session/hooks';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import { logPaymentInfo } from './analytics';
import { keepBagChoices } from './bagChoices';
import { getShippingFromPatchedCheckout } from './order';
import type { CheckoutOrder, CheckoutResponse } from './order';
import { findKeptPayment, forgetPayment } from './payments/keptPayments';

/** Tells the e-mail marketing service who places an order. Runs in the background; failures are ignored. */
export function postBluecoreAndDYEvents(checkoutData: CheckoutResponse, email = ''): void {
  const { firstName, lastName } = checkoutData.checkoutOrder.billingAddress;
  postBluecoreIdentifyEvent({ email, first_name: firstName, last_name: lastName }).catch(() => undefined);
}

/** The shopper has chosen how to pay. */
export function logPaymentChoice(checkoutData: CheckoutResponse, method: string) {
  logPaymentInfo(checkoutData, method);
  const { currency, grandTotal: revenue, promocode: coupon = '' } = checkoutData.checkoutOrder;
  const customData = { paymentOption: method, fromScreen: 'ShippingOptions' };
  const params = { coupon, currency, revenue, customData };
  logBranchEvent({ eventName: 'AddPaymentInfo', params }).catch(() => undefined);
}

/** Where a purchase began. */
export type PurchaseContext = 'Checkout' | 'Cart' | 'PDP';

function useReportDYPurchase(order: CheckoutOrder) {
  const report = useReportUserDYEvent();
  return useCallback(() => {
    const { grandTotal, currency, orderId, items } = order;
    const cart = items.map(({ productId, quantity, price }) => ({
      productId: String(productId),
      quantity,
      itemPrice: price?.priceInclTaxes ?? 0,
    }));
    const purchase = { value: grandTotal, currency, cart };
    const properties = { dyType: 'purchase-v1', uniqueTransactionId: orderId, ...purchase } as const;
    report({ events: [{ name: 'Purchase', properties }] });
  }, [report, order]);
}

const describeContent = ({ productId, price, quantity }: CheckoutLine) => {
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

/**
 * The deep-link service identifies a purchase by the order's id, the other services by the order number that the
 * shopper sees.
 */
function logPurchaseEvents(checkoutData: CheckoutResponse, fromScreen: PurchaseContext): void {
  const {
    promocode: coupon,
    currency,
    items,
    totalTaxes: tax,
    orderId,
    grandTotal: value,
  } = checkoutData.checkoutOrder;
  const shipping = getShippingFromPatchedCheckout(checkoutData)?.price;
  const worth = { currency, shipping };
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

/**
 * How long, in ms, a confirmation must be in view to count as read. If the app ends sooner, the next start shows it again.
 */
const TIME_TO_READ = 1000;

/** Nobody reads or leaves a page while the app is in the background. */
const useIsInFront = () => useStoreSelector(({ appState }) => appState === 'foreground');

/** Calls `note` once, when the page has been read or is left. */
function useWhenRead(note: () => void): void {
  const isInFront = useIsInFront();
  const isFocused = useIsFocused();
  const isRead = useRef(false);
  const noteOnce = useEffectEvent(() => {
    if (isRead.current || !isInFront) return;
    isRead.current = true;
    note();
  });
  useEffect(() => {
    if (!isInFront) return undefined;
    const timer = setTimeout(noteOnce, TIME_TO_READ);
    return () => clearTimeout(timer);
  }, [isInFront]);
  useEffect(() => (isFocused ? () => noteOnce() : undefined), [isFocused]);
}

/** Reports a purchase to the store and all analytics services, once the shopper has seen the confirmation. */
export function useReportPurchase(checkoutData: CheckoutResponse, context: PurchaseContext): void {
  const dispatch = useStoreDispatch();
  const { refetchBagDetailsSync } = useFetchBagDetails();
  const reportDYPurchase = useReportDYPurchase(checkoutData.checkoutOrder);
  useWhenRead(() => {
    // A product page sells a single item, which leaves the bag as it is.
    if (context !== 'PDP') keepBagChoices({ promoCode: undefined });
    const isNews = findKeptPayment(checkoutData.id) !== undefined;
    forgetPayment(checkoutData.id);
    // Another tab has thanked for it too, and reported it.
    if (!isNews) return;
    reportDYPurchase();
    logPurchaseEvents(checkoutData, context);
    removeOneSignalTags('cartItemName');
    setOneSignalTags({ lastPurchaseAt: getTimeStamp() });
    dispatch(doUseReward(checkoutData.checkoutOrder.promocode));
  });
  useEffect(() => {
    // Before the payment is forgotten: another browser tab may be about to pay for the same bag.
    refetchBagDetailsSync();
    // The platform may have emptied it only since.
    return refetchBagDetailsSync;
  }, [refetchBagDetailsSync]);
}

/** How long, in ms, the thanks for an order stay in view before they are covered by a question. */
const RATING_DELAY = 2500;

/** Asks a member for a rating after the first purchase. */
export function useAskForRating(): void {
  const isInFront = useIsInFront();
  const shouldAsk = useTrueAfter(RATING_DELAY, useShouldShowRateTheApp() && isInFront);
  const setUserDateTimeFlag = useSetUserDateTimeFlag();
  useEffect(() => {
    if (!shouldAsk) return;
    setUserDateTimeFlag('lastPromptedToRateApp');
    openAppStoreRatingPromptModal({ eventNameKey: 'postCheckoutRating', preferInApp: true });
  }, [shouldAsk, setUserDateTimeFlag]);
}
