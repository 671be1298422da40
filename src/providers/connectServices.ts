/*
 * Passes functions of the session, store, navigation and checkout to services that would otherwise
 * have to import them. The store is read inside callbacks, when a service asks, so the answers
 * follow the current state and not that at the time of connecting.
 */
import { setCrashReportContext } from '@/analytics/crashReports/context';
import { holdLayoutAnimationsUntil } from '@/animations/performLayoutAnimation';
import { resetTokenCache } from '@/api/tokens/tokenCache';
import { isNewCheckoutEnabled } from '@/checkout/services/isNewCheckoutEnabled';
import { getCurrentRouteName } from '@/navigation/rootNavigation';
import { provideIdentity } from '@/session/identity';
import { getUserHasPassedOnboarding, getUserPublicIp } from '@/session/slices/flags';
import { getBagId, getIsUserInitialized } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';

/** Connects the services with the features, which they can't import. */
export function connectServices(): void {
  provideIdentity();
  holdLayoutAnimationsUntil(() => getUserHasPassedOnboarding(getStoreState().user));
  setCrashReportContext({
    getBagId() {
      const { user } = getStoreState();
      // Before the user is initialized the answer is an empty string, and the profile isn't asked
      // for a bag.
      return getIsUserInitialized(user) ? getBagId(user) : '';
    },
    getCurrentRouteName,
    getPublicIp: () => getUserPublicIp(getStoreState().user),
    getIsNewCheckout: isNewCheckoutEnabled,
    onAuthorizationDenied: resetTokenCache,
  });
}
