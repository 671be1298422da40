import { sanitizeInputValue } from '@/localization/format/inputs';
import { createName, getSplitNameFromFullName } from '@/localization/format/names';
import {
  doFetchRegisteredUserDetails,
  doPatchRegisteredUserProfile,
  doPostNewPassword,
} from '@/session/operations/account';
import { rememberMember } from '@/session/signedInMember';
import { getRegisteredProfile } from '@/session/slices/profile';
import type { Operation } from '@/store/actions';

import type { AccountDetails } from './fields';

export type AccountChanges = {
  /** Only those that were edited, if any. */
  details?: Partial<AccountDetails>;
  /** "" leaves the password unchanged. */
  newPassword: string;
  currentPassword: string;
};

/** The platform keeps a name in parts and as a whole, which change together. */
function getNewNames(fullName: string, details: Partial<AccountDetails>) {
  if (details.firstName === undefined && details.lastName === undefined) return {};
  const { firstName, lastName } = { ...getSplitNameFromFullName(fullName), ...details };
  const name = createName({
    firstName: sanitizeInputValue(firstName),
    lastName: sanitizeInputValue(lastName),
  });
  return { firstName, lastName, name };
}

/**
 * Saves the details, then the password. A failure of the first prevents the second. The profile is read before, because
 * what was not edited may have been changed on another device.
 */
export const doSaveAccount =
  ({ details, newPassword, currentPassword }: AccountChanges): Operation =>
  async (dispatch, getState) => {
    const isSameMember = rememberMember();
    await dispatch(doFetchRegisteredUserDetails());
    const profile = getRegisteredProfile(getState().user);
    if (!profile || !isSameMember()) throw new Error('The member is no longer signed in');

    const { id: userId, name } = profile;
    // The username is stored with the login. With a stray blank, or an e-mail that was not saved, the next login would
    // fail.
    const username = sanitizeInputValue(details?.email ?? profile.email);
    if (details) {
      const { phoneNumber = profile.phoneNumber ?? '' } = details;
      const patch = { ...getNewNames(name, details), email: username, phoneNumber, username };
      await dispatch(
        doPatchRegisteredUserProfile(userId, { ...patch, password: currentPassword, currentPassword }),
      );
    }
    if (newPassword) {
      await dispatch(doPostNewPassword({ username, oldPassword: currentPassword, newPassword, userId }));
    }
  };
