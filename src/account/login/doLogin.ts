import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { firebaseAnalytics } from '@/analytics/firebaseAnalytics';
import { getHashedEmail } from '@/analytics/personalisation/getHashedEmail';
import { doMakeDYAPICall } from '@/analytics/personalisation/operations';
import { platformAnalytics } from '@/analytics/platformAnalytics';
import { resetTokenCache } from '@/api/tokens/tokenCache';
import { planMerges } from '@/bag/merge';
import { doRefetchBagAndWishlist } from '@/bag/operations';
import {
  doEndLogin,
  doLoginFailure,
  doLoginRequest,
  doLoginSuccess,
  doSetCredentials,
} from '@/session/actions';
import { fetchRegisteredUserProfile } from '@/session/requests';
import type { Credentials, RegisteredProfile } from '@/session/requests';
import type { Operation } from '@/store/actions';

const doReportLogin =
  (profile: RegisteredProfile, email: string): Operation =>
  async dispatch => {
    await firebaseAnalytics.logLogin({ method: 'OVC' });
    platformAnalytics.setUser(profile.id, profile);
    const hashedEmail = await getHashedEmail(email);
    const event = { name: 'Login', properties: { dyType: 'login-v1', hashedEmail } } as const;
    dispatch(doMakeDYAPICall({ events: [event] }, 'events')).catch(() => undefined);
  };

/**
 * Signs the shopper in and merges the guest's bag and wishlist into the account. If the login is refused, the guest
 * stays as before.
 */
export const doLogin =
  (credentials: Credentials): Operation =>
  async (dispatch, getState) => {
    resetTokenCache();
    dispatch(doLoginRequest());
    // The next request uses these credentials to get its token.
    dispatch(doSetCredentials(credentials));
    let profile: RegisteredProfile;
    try {
      profile = await fetchRegisteredUserProfile();
    } catch (error) {
      resetTokenCache();
      dispatch(doLoginFailure());
      throw bugsnagHandleError({ error, customMessage: 'doLogin' });
    }
    // Set again, because a refused request of the guest may have cleared them meanwhile.
    dispatch(doSetCredentials(credentials));
    dispatch(planMerges(getState(), profile));
    dispatch(doLoginSuccess(profile));

    // The shopper is signed in now, so later failures are only reported.
    await dispatch(doRefetchBagAndWishlist());
    try {
      await dispatch(doReportLogin(profile, credentials.email));
    } catch (error) {
      bugsnagHandleError({ error, customMessage: 'doLogin - Analytics' });
    }
    dispatch(doEndLogin());
  };
