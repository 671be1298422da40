import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { firebaseAnalytics } from '@/analytics/firebaseAnalytics';
import { getHashedEmail } from '@/analytics/personalisation/getHashedEmail';
import { doMakeDYAPICall } from '@/analytics/personalisation/operations';
import { platformAnalytics } from '@/analytics/platformAnalytics';
import { resetTokenCache, setCache } from '@/api/tokens/tokenCache';
import { planMerges } from '@/bag/merge';
import { doRefetchBagAndWishlist } from '@/bag/operations';
import {
  doEndLogin,
  doLoginFailure,
  doLoginRequest,
  doLoginSuccess,
  doSetCredentials,
} from '@/session/actions';
import { fetchAccount } from '@/session/requests';
import type { Credentials, RegisteredProfile } from '@/session/requests';
import { getIsRegisteredUser } from '@/session/slices/profile';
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
 * Signs the shopper in. The guest's bag and wishlist follow into the account. If the login is refused, the guest stays
 * as before.
 */
export const doLogin =
  (credentials: Credentials): Operation =>
  async (dispatch, getState) => {
    dispatch(doLoginRequest());
    let account: Awaited<ReturnType<typeof fetchAccount>>;
    try {
      // With a token of its own: all other requests are still the guest's.
      account = await fetchAccount(credentials);
    } catch (error) {
      // The shopper may have signed in through another browser tab meanwhile.
      dispatch(getIsRegisteredUser(getState().user) ? doEndLogin() : doLoginFailure());
      throw bugsnagHandleError({ error, customMessage: 'doLogin' });
    }
    const { profile, token } = account;
    resetTokenCache();
    setCache('REGISTERED', token);
    dispatch(doSetCredentials(credentials));
    dispatch(planMerges(getState(), profile));
    dispatch(doLoginSuccess(profile));
    dispatch(doEndLogin());

    // Not awaited, because a merge can take minutes in a bad network.
    void dispatch(doRefetchBagAndWishlist());
    dispatch(doReportLogin(profile, credentials.email)).catch(error =>
      bugsnagHandleError({ error, customMessage: 'doLogin - Analytics' }),
    );
  };
