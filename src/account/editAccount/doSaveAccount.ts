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
  /** "" keeps the old one. */
  newPassword: string;
  currentPassword: string;
};

/** The form has only the first and the last word of a name, so one that wasn't changed stays as it is. */
function getFullName({ name }: RegisteredProfile, { firstName, lastName }: AccountDetails) {
  const known = getSplitNameFromFullName(name);
  if (firstName === known.firstName && lastName === known.lastName) return name;
  return createName({ firstName: sanitizeInputValue(firstName), lastName: sanitizeInputValue(lastName) });
}

/** Changes the details first, then the password. What fails ends it. */
export const doSaveAccount =
  ({ details, hasNewDetails, newPassword, currentPassword }: AccountChanges): Operation =>
  async (dispatch, getState) => {
    const profile = getRegisteredProfile(getState().user);
    if (!profile) throw new Error('Nobody is signed in');

    const userId = profile.id;
    // Becomes part of the stored login: a blank, or an address that was never saved, would lock the shopper out.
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
