import { platformAnalytics } from '@/analytics/platformAnalytics';
import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { querifyApiCall } from '@/api/queryClient';
import { getToken } from '@/api/tokens/provider';
import { resetTokenCache } from '@/api/tokens/tokenCache';
import { planMerges } from '@/bag/merge';
import { doRefetchBagAndWishlist } from '@/bag/operations';
import { getCatalogRegion } from '@/localization/locale';
import { turns } from '@/platform/turns';
import type { Operation } from '@/store/actions';
import { getStore, getStoreState, untilStateIsShared } from '@/store/getStore';

import { doKeepGuest, doLoginFailure, doPostGuestUserFailure, doPostGuestUserSuccess } from '../actions';
import { fetchIp, postGuestUser } from '../requests';
import { getUserPublicIp } from '../slices/flags';
import {
  getIsGuestRunningOut,
  getIsRegisteredUser,
  getOvcProfile,
  shouldInitGuestUser,
} from '../slices/profile';

type Options = {
  /** Create a guest even while there is a usable profile. */
  forcePost?: boolean;
  isLoggingOut?: boolean;
};

/** How long, in ms, the device's IP address is reused. */
const IP_STALE_TIME = 10000;

/** An ad blocker or a firewall may keep out the service that tells the address: then the last known one counts. */
export const findIp = async () => ({
  ip: await fetchIp().catch(() => getUserPublicIp(getStoreState().user) ?? ''),
});

const lookUpIp = () => querifyApiCall({ queryKey: 'fetch-ip', queryFn: findIp, staleTime: IP_STALE_TIME });

/**
 * Starts the requests that the creation of a guest needs, in parallel. Errors are handled during the creation itself.
 */
export function prepareGuest(): void {
  getToken().catch(() => undefined);
  lookUpIp().catch(() => undefined);
}

async function createGuest() {
  prepareGuest();
  const { ip } = await lookUpIp();
  return querifyApiCall({
    queryKey: 'post-guest-user',
    queryFn: () => postGuestUser({ ip, countryCode: getCatalogRegion() }),
  });
}

/** What is in use while a checkout is open, in any browser tab. */
export const OPEN_CHECKOUT = 'checkout';

/** The guest is going to pay an order. Until the returned function is called, no browser tab replaces it. */
export function holdGuest(): () => void {
  getStore().dispatch(doKeepGuest(true));
  return turns.startUse(OPEN_CHECKOUT);
}

/** Learns of a checkout in another browser tab. Returns whether one is open. */
const doKeepGuestOfCheckout = (): Operation<boolean> => async dispatch => {
  const isCheckoutOpen = await turns.isInUse(OPEN_CHECKOUT);
  if (isCheckoutOpen) dispatch(doKeepGuest(true));
  return isCheckoutOpen;
};

const doCreateGuest =
  ({ forcePost = false, isLoggingOut = false }: Options): Operation =>
  async (dispatch, getState) => {
    const { user, auth } = getState();
    /** The shopper may have signed in meanwhile, so the guest is no longer needed. */
    const hasSignedIn = () => !getIsRegisteredUser(user) && getIsRegisteredUser(getState().user);
    try {
      const guest = await createGuest();
      if (hasSignedIn()) return;
      const { guest: predecessor } = getOvcProfile(getState().user);
      resetTokenCache();
      performLayoutAnimation({ ignore: !forcePost });
      dispatch(planMerges(getState(), guest));
      dispatch(doPostGuestUserSuccess({ res: guest, isLoggingOut }));
      platformAnalytics.anonymize();
      platformAnalytics.setUser(guest.id, guest);
      // Two simultaneous calls get the same guest. For the second one it is already in the store.
      const isNext = predecessor && predecessor.id !== guest.id;
      // Not awaited, to avoid a deadlock: this waits for all changes of the bag, and one of them may wait for the
      // guest.
      if (isNext) dispatch(doRefetchBagAndWishlist()).catch(() => undefined);
    } catch (error) {
      if (hasSignedIn()) return;
      resetTokenCache();
      if (!auth.email || !auth.password) {
        dispatch(doPostGuestUserFailure());
        throw error;
      }
      // The stored login is the likely cause, so it is deleted, and the request repeated without it.
      dispatch(doLoginFailure());
      await dispatch(doCreateGuest({}));
    }
  };

/**
 * Gives the device a guest user of the platform, unless the shopper already has a usable identity. Browser tabs replace
 * a guest in turn, and only once: its bag can follow only one other.
 */
export const doPostGuestUser =
  (options: Options = {}): Operation =>
  async (dispatch, getState) => {
    if (!options.forcePost) {
      if (!shouldInitGuestUser(getState().user)) return;
      if ((await dispatch(doKeepGuestOfCheckout())) && !shouldInitGuestUser(getState().user)) return;
    }
    const { guest } = getOvcProfile(getState().user);
    const create = () => dispatch(doCreateGuest(options));
    if (!guest || options.isLoggingOut) return create();
    return turns.inTurn('guest', async () => {
      await untilStateIsShared();
      if (getOvcProfile(getState().user).guest?.id === guest.id) await create();
      await untilStateIsShared();
    });
  };

let replacement: Promise<void> | undefined;

/** Replaces a guest that the platform no longer knows. Simultaneous calls share one request. */
export const doReplaceGuest = (): Operation => (dispatch, getState) => {
  if (getIsRegisteredUser(getState().user)) return Promise.resolve();
  replacement ??= dispatch(doPostGuestUser({ forcePost: true })).finally(() => (replacement = undefined));
  return replacement;
};

/**
 * Replaces a guest shortly before it expires, because an expired guest would close all open screens. While a checkout is
 * open, in any browser tab, its guest stays.
 */
export const doReplaceGuestInTime = (): Operation => async (dispatch, getState) => {
  const isCheckoutOpen = await dispatch(doKeepGuestOfCheckout());
  if (getIsGuestRunningOut(getState().user, isCheckoutOpen)) await dispatch(doReplaceGuest());
  if (!isCheckoutOpen) dispatch(doKeepGuest(false));
};
