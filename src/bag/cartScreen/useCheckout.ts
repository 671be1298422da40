import { useRef, useState } from 'react';

import { logEventWithParams } from '@/analytics/events';
import { firebaseAnalytics, safelyLogFirebase } from '@/analytics/firebaseAnalytics';
import { useReportUserDYEvent } from '@/analytics/personalisation/hooks';
import { getFirebaseBagTotalQuantity, getFirebaseCheckoutItem } from '@/catalog/analytics/itemParams';
import { useExpressPurchase } from '@/checkout/services/applePay/useExpressPurchase';
import { rememberPrice } from '@/checkout/services/orderedBag';
import type { SetFlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { getCurrencyCodeFromRegion } from '@/localization/locale';
import { lacksConsent, navigateToCheckout } from '@/navigation/navigateToCheckout';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { logBranchEvent } from '@/platform/deepLinks';
import { useIsUserLoggedIn, useSetUserFlag } from '@/session/hooks';
import { getBagId } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';

import { useIsCartItemLimitActiveAndCartExceedsLimit } from '../addToBag/useIsCartItemLimitActiveAndCartExceedsLimit';
import { useFetchBagDetails } from '../hooks';
import { getBagItems, getBagSummary } from '../slice';

/** Read at the last moment, because a login during the questions may have changed the bag. */
function getWorth() {
  const summary = getBagSummary(getStoreState().bag);
  return {
    currency: summary?.currency ?? getCurrencyCodeFromRegion(),
    revenue: summary?.subTotalAmountExclTaxes,
  };
}

function logCheckoutStart(): void {
  const lines = getBagItems(getStoreState().bag);
  const { currency, revenue: value } = getWorth();
  const items = lines.map(getFirebaseCheckoutItem);
  void safelyLogFirebase(
    () => firebaseAnalytics.logBeginCheckout({ currency, items, value }),
    'logBeginCheckout',
  );
  logEventWithParams('cartBeginCheckout', { cartItemCount: getFirebaseBagTotalQuantity(lines) });
}

/** The questions that may have to be answered before the checkout opens. */
type Question = 'login' | 'privacy';

/** Opens the checkout, after the login and privacy questions that are still open. */
export function useCheckout(setFlashBannerProps: SetFlashBannerProps) {
  const [question, setQuestion] = useState<Question>();
  /** From the press with which the way to the checkout began: a login on it may bring another bag. */
  const tellIfDearer = useRef<ReturnType<typeof rememberPrice>>(undefined);
  const navigation = useRootNavigation();
  const reportEvent = useReportUserDYEvent();
  const { refetchBagDetailsSync } = useFetchBagDetails();
  const limit = useIsCartItemLimitActiveAndCartExceedsLimit({ isAddToCartButton: false });
  const setUserFlag = useSetUserFlag();
  const isLoggedIn = useIsUserLoggedIn();
  const applePay = useExpressPurchase(setFlashBannerProps, refetchBagDetailsSync);
  const showLimit = () => setFlashBannerProps({ visible: true, text: limit.cartExceedsLimitText });

  /** Doesn't wait for the bag, because the order is created from the platform's version of it. */
  const proceedToCheckout = () => {
    // Don't navigate if the shopper has left the bag during the login.
    if (!navigation.isFocused()) return;
    navigateToCheckout();
    if (lacksConsent()) return;
    void tellIfDearer.current?.().then(logCheckoutStart);
  };

  const handleCheckoutPress = () => {
    tellIfDearer.current = rememberPrice();
    reportEvent({ events: [{ name: 'Start Checkout' }] });
    logBranchEvent({
      eventName: 'InitiatePurchase',
      params: { ...getWorth(), description: 'Standard Checkout Flow from Cart' },
    }).catch(() => undefined);

    if (limit.isCartItemLimitActiveAndCartExceedsLimit) {
      showLimit();
    } else if (lacksConsent()) {
      setQuestion('privacy');
    } else if (isLoggedIn) {
      proceedToCheckout();
    } else {
      setQuestion('login');
    }
  };

  const handleApplePayPress = () => {
    if (limit.isCartItemLimitActiveAndCartExceedsLimit) {
      showLimit();
      return;
    }
    logCheckoutStart();
    const customData = { paymentOption: 'applePay', fromScreen: 'Cart' };
    logBranchEvent({ eventName: 'AddPaymentInfo', params: { ...getWorth(), customData } }).catch(
      () => undefined,
    );
    void applePay.buy({ bagIdOrItemList: getBagId(getStoreState().user), checkoutContext: 'Cart' });
  };

  return {
    isApplePayProcessing: applePay.isProcessing,
    handleApplePayPress,
    question,
    askForLogin() {
      tellIfDearer.current = rememberPrice();
      setQuestion('login');
    },
    closeQuestion: () => setQuestion(undefined),
    acceptPrivacy() {
      setUserFlag('hasAcceptedPrivacyTOC');
      setQuestion(undefined);
      proceedToCheckout();
    },
    proceedToCheckout,
    handleCheckoutPress,
  };
}
