import { sanitizeInputValue } from '@/localization/format/inputs';
import { createName } from '@/localization/format/names';
import { doPatchRegisteredUserProfile, doPostNewPassword } from '@/session/operations/account';
import type { RegisteredProfile } from '@/session/requests';
import { getRegisteredProfile, getSplitNameFromFullName } from '@/session/slices/profile';
import type { Operation } from '@/store/actions';

import type { AccountDetails } from './fields';

export type AccountChanges = {
  details: AccountDetails;
  hasNewDetails: boolean;
  /** "" leaves the password unchanged. */
  newPassword: string;
  currentPassword: string;
};

/** The form shows only the first and last word of a name. If neither was edited, the full name is kept. */
function getFullName({ name }: RegisteredProfile, { firstName, lastName }: AccountDetails) {
  const known = getSplitNameFromFullName(name);
  if (firstName === known.firstName && lastName === known.lastName) return name;
  return createName({ firstName: sanitizeInputValue(firstName), lastName: sanitizeInputValue(lastName) });
}

/** Saves the details, then the password. A failure of the first prevents the second. */
export const doSaveAccount =
  ({ details, hasNewDetails, newPassword, currentPassword }: AccountChanges): Operation =>
  async (dispatch, getState) => {
    const profile = getRegisteredProfile(getState().user);
    if (!profile) throw new Error('Nobody is signed in');

    const userId = profile.id;
    // The username is stored with the login. With a stray blank, or an e-mail that was not saved, the next login would
    // fail.
    const username = hasNewDetails ? sanitizeInputValue(details.email) : profile.email;
    if (hasNewDetails) {
      const name = getFullName(profile, details);
      const patch = { ...details, email: username, name, username };
      await dispatch(
        doPatchRegisteredUserProfile(userId, { ...patch, password: currentPassword, currentPassword }),
      );
    }
    if (newPassword) {
      await dispatch(doPostNewPassword({ username, oldPassword: currentPassword, newPassword, userId }));
    }
  };
