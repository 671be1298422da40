import { resetTokenCache } from '@/api/tokens/tokenCache';
import { getCatalogRegion } from '@/localization/locale';
import type { Operation } from '@/store/actions';

import {
  doPostRegisteredUserFailure,
  doPostRegisteredUserRequest,
  doPostRegisteredUserSuccess,
} from '../profile/actions';
import { getActiveUserProfile } from '../profile/selectors';
import { postRegisteredUser } from '../requests';
import type { RegisteredProfile } from '../types';
import { doTakeOverBag } from './doTakeOverBag';

export type AccountForm = {
  firstName: string;
  lastName: string;
  name: string;
  email: string;
  password: string;
};

/** Creates an account and signs the shopper in, with the guest's bag and wishlist. */
export const doPostRegisteredUser =
  (form: AccountForm): Operation =>
  async (dispatch, getState) => {
    const { user } = getState();
    const guest = getActiveUserProfile(user);

    let profile: RegisteredProfile;
    dispatch(doPostRegisteredUserRequest());
    try {
      profile = await postRegisteredUser({
        ...form,
        username: form.email,
        countryCode: getCatalogRegion(),
        receiveNewsletters: false,
      });
    } catch (error) {
      resetTokenCache();
      dispatch(doPostRegisteredUserFailure(error));
      throw error;
    }

    // From here on the account exists: what still fails is reported, and the shopper is signed in.
    resetTokenCache();
    dispatch(doPostRegisteredUserSuccess({ ...profile, password: form.password }));
    await dispatch(doTakeOverBag(guest, profile, 'doPostRegisteredUser'));
  };
