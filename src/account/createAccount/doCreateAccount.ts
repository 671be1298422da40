import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { firebaseAnalytics } from '@/analytics/firebaseAnalytics';
import { getHashedEmail } from '@/analytics/personalisation/getHashedEmail';
import { doMakeDYAPICall } from '@/analytics/personalisation/operations';
import { logBranchEvent } from '@/platform/deepLinks';
import { doPostRegisteredUser } from '@/session/operations/account';
import type { AccountForm } from '@/session/operations/account';
import { getRegisteredProfile } from '@/session/slices/profile';
import type { Operation } from '@/store/actions';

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

/** Creates an account, and reports the registration when it has succeeded. */
export const doCreateAccount =
  (form: AccountForm): Operation =>
  async dispatch => {
    await dispatch(doPostRegisteredUser(form));
    dispatch(doReportSignUp(form)).catch(error =>
      bugsnagHandleError({ error, customMessage: 'doCreateAccount - Analytics' }),
    );
  };
