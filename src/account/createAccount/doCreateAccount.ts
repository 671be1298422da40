import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { firebaseAnalytics } from '@/analytics/firebaseAnalytics';
import { getHashedEmail } from '@/analytics/personalisation/getHashedEmail';
import { doMakeDYAPICall } from '@/analytics/personalisation/operations';
import { logBranchEvent } from '@/platform/deepLinks';
import { getStatus } from '@/platform/http';
import { doPostRegisteredUser } from '@/session/operations/account';
import type { AccountForm } from '@/session/operations/account';
import { getRegisteredProfile } from '@/session/slices/profile';
import type { Operation } from '@/store/actions';

import { doLogin } from '../login/doLogin';

const doReportSignUp =
  ({ firstName, lastName, email }: AccountForm): Operation =>
  async (dispatch, getState) => {
    const hashedEmail = await getHashedEmail(email);
    const event = { name: 'Sign Up', properties: { dyType: 'signup-v1', hashedEmail } } as const;
    dispatch(doMakeDYAPICall({ events: [event] }, 'events')).catch(() => undefined);
    await firebaseAnalytics.logSignUp({ method: 'OVC' });
    const customer_id = String(getRegisteredProfile(getState().user)?.id);
    const customData = { firstName, lastName, email, customer_id };
    await logBranchEvent({ eventName: 'CompleteRegistration', params: { customData } });
  };

/**
 * Creates an account, and reports the registration when it has succeeded. An account that exists already may come from an
 * attempt whose answer was lost: then its owner is signed in.
 */
export const doCreateAccount =
  (form: AccountForm): Operation =>
  async dispatch => {
    try {
      await dispatch(doPostRegisteredUser(form));
    } catch (error) {
      if (getStatus(error) !== 409) throw error;
      const { email, password } = form;
      return dispatch(doLogin({ email, password })).catch(() => {
        throw error;
      });
    }
    dispatch(doReportSignUp(form)).catch(error =>
      bugsnagHandleError({ error, customMessage: 'doCreateAccount - Analytics' }),
    );
  };
