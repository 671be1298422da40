import { focusManager, useQuery } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';

import { logEvent } from '@/analytics/events';
import { firebaseAnalytics, safelyLogFirebase } from '@/analytics/firebaseAnalytics';
import { getDYCustomData } from '@/analytics/personalisation/campaigns';
import { getValidUserAndSessionId } from '@/analytics/personalisation/dyUser';
import { DY_Selectors } from '@/analytics/personalisation/types';
import { useIsBagEmpty } from '@/bag/hooks';
import { doRefetchBagAndWishlist } from '@/bag/operations';
import { getIsBagEmpty } from '@/bag/slice';
import { doRefreshCategories } from '@/catalog/categories/operations';
import { findMissedPayment } from '@/checkout/services/payments/earlierPayments';
import { isLatestPayment, isUnderWay } from '@/checkout/services/payments/keptPayments';
import type { Payment } from '@/checkout/services/payments/keptPayments';
import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { useAppJustCameIntoFocus } from '@/hooks/appFocus';
import { network } from '@/platform/network';
import { useIsUserLoggedIn, useSetUserPublicIp } from '@/session/hooks';
import { doPostGuestUser, doReplaceGuestInTime } from '@/session/operations/guest';
import { fetchIp } from '@/session/requests';
import type { Operation } from '@/store/actions';
import { getStoreState } from '@/store/getStore';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';
import { pause } from '@/utils/pause';

import { isReading, untilAllIsRead } from '../payingShopper';
import { isNavDisabled } from '../useDisableNav';
import { useOpenAboveHome } from './useOpenAboveHome';

/**
 * While the app was away the guest may have run out, and whatever the screens show may have changed. They ask again only
 * if the bag could be fetched: a failure would take from them what they have.
 */
const doRefreshAfterReturn = (): Operation => async (dispatch, getState) => {
  await dispatch(doReplaceGuestInTime());
  await dispatch(doPostGuestUser());
  void dispatch(doRefreshCategories());
  await dispatch(doRefetchBagAndWishlist());
  if (!getState().bag.error) focusManager.onFocus();
};

export function useAppStateForEffects() {
  const dispatch = useStoreDispatch();
  const hasReturned = useAppJustCameIntoFocus();

  useEffect(() => {
    if (!hasReturned) return;
    logEvent('appFocused');
    void safelyLogFirebase(firebaseAnalytics.logAppOpen, 'logAppOpen');
    // The next return tries again.
    dispatch(doRefreshAfterReturn()).catch(() => undefined);
  }, [dispatch, hasReturned]);
}

const CHECK_INTERVAL = 60000;

/** Only in the visible browser tab: one is enough. */
export function useReplaceGuestInTime() {
  const dispatch = useStoreDispatch();
  const isInForeground = useStoreSelector(({ appState }) => appState === 'foreground');

  useEffect(() => {
    if (!isInForeground) return undefined;
    // The next check tries again.
    const replace = () => void dispatch(doReplaceGuestInTime()).catch(() => undefined);
    replace();
    const timer = setInterval(replace, CHECK_INTERVAL);
    return () => clearInterval(timer);
  }, [dispatch, isInForeground]);
}

/**
 * When the network is back, fetches the categories that had failed to come, and the bag and wishlist again, if that or a
 * merge had failed.
 */
export function useRefetchAfterLoss() {
  const dispatch = useStoreDispatch();
  useEffect(
    () =>
      network.onChange(isReachable => {
        if (!isReachable) return;
        void dispatch(doRefreshCategories());
        const { error, merges } = getStoreState().bag;
        if (!error && merges.length === 0) return;
        dispatch(doRefetchBagAndWishlist()).catch(() => undefined);
      }),
    [dispatch],
  );
}

/** Neither another payment that is running nor an open confirmation or alert is interrupted. */
const mayThankFor = (payment: Payment) => (isNavDisabled() ? isLatestPayment(payment) : !isReading());

const PAUSE_BETWEEN_LOOKS = 3000;
/** How often to look again for the payment of a bag that is empty. */
const MOST_REPEATS = 10;

/**
 * Shows the confirmation of payments that succeeded while the app was closed or the payment page was left. Checks at
 * the start, after a login, when the bag turns out to be empty, and when the network is back. A running payment whose way
 * back was lost is found too.
 */
export function useThankForMissedPayments() {
  const isLoggedIn = useIsUserLoggedIn();
  const openAboveHome = useOpenAboveHome({ mayInterruptPayment: true });
  const isBagEmpty = useIsBagEmpty();
  const lastLook = useRef(Promise.resolve());

  useEffect(() => {
    const look = async (repeats = MOST_REPEATS): Promise<void> => {
      await untilAllIsRead();
      if (getStoreState().keptPayments.length === 0) return;
      const { openConfirmation } = await import('@/checkout/chunk');
      const payment = await findMissedPayment();
      if (payment && mayThankFor(payment)) {
        openAboveHome(() => openConfirmation(payment, 'Checkout'));
      }
      // There may be another one to thank for.
      const isMoreExpected = payment || getStoreState().keptPayments.some(isUnderWay);
      // An empty bag has probably been bought, and only the answer couldn't be read.
      if (isMoreExpected || (repeats > 0 && getIsBagEmpty(getStoreState()))) {
        await pause(PAUSE_BETWEEN_LOOKS);
        await look(isMoreExpected ? repeats : repeats - 1);
      }
    };
    return network.onChange(() => {
      // The next look finds what this one could not.
      lastLook.current = lastLook.current.then(() => look()).catch(() => undefined);
    });
  }, [openAboveHome, isBagEmpty, isLoggedIn]);
}

/** Crash reports carry the device's public address. Without one they say less. */
export function useFetchIpAddress() {
  const setUserPublicIp = useSetUserPublicIp();
  useEffect(() => {
    fetchIp().then(setUserPublicIp, () => undefined);
  }, [setUserPublicIp]);
}

/** The cache holds null for a campaign without a value. */
const fetchValue = async (campaign: Omit<Parameters<typeof getDYCustomData>[0], 'userId' | 'sessionId'>) =>
  (await getDYCustomData({ ...campaign, ...getValidUserAndSessionId(getStoreState().user) })) ?? null;

/** Screens read these values from the query cache, each under its campaign's name. */
export function useFetchDYCustomData() {
  useQuery({
    queryKey: [DY_Selectors.Checkout_Popup],
    queryFn: () =>
      fetchValue({
        selector: DY_Selectors.Checkout_Popup,
        customKey: 'checkoutPopupCTAOption',
        type: 'PRODUCT',
      }),
  });
  useQuery({
    queryKey: [DY_Selectors.Default_Sort_Campaign],
    queryFn: () =>
      fetchValue({ selector: DY_Selectors.Default_Sort_Campaign, customKey: 'sortedBy', type: 'CATEGORY' }),
    enabled: getIsFeatureFlagEnabled('enableDYSortExperiment'),
  });
}
