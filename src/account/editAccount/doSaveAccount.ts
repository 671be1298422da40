import { sanitizeInputValue } from '@/localization/format/inputs';
import { createName } from '@/localization/format/names';
import { doPatchRegisteredUserProfile } from '@/session/operations/doPatchRegisteredUserProfile';
import { doPostNewPassword } from '@/session/operations/doPostNewPassword';
import { getRegisteredProfile } from '@/session/profile/selectors';
import type { Operation } from '@/store/actions';

import type { AccountDetails } from './fields';

export type AccountChanges = {
  details: AccountDetails;
  hasNewDetails: boolean;
  /** "" keeps the old one. */
  newPassword: string;
  currentPassword: string;
};

/** Changes the details first, then the password. What fails ends it. */
export const doSaveAccount =
  ({ details, hasNewDetails, newPassword, currentPassword }: AccountChanges): Operation =>
  async (dispatch, getState) => {
    const profile = getRegisteredProfile(getState().user);
    if (!profile) return;

    const userId = profile.id;
    // Becomes part of the stored login: a blank, or an address that was never saved, would lock the shopper out.
    const username = hasNewDetails ? sanitizeInputValue(details.email) : profile.email;
    if (hasNewDetails) {
      const name = createName({
        firstName: sanitizeInputValue(details.firstName),
        lastName: sanitizeInputValue(details.lastName),
      });
      const patch = { ...details, email: username, name, username };
      await dispatch(
        doPatchRegisteredUserProfile(userId, { ...patch, password: currentPassword, currentPassword }),
      );
    }
    if (newPassword) {
      await dispatch(doPostNewPassword({ username, oldPassword: currentPassword, newPassword, userId }));
    }
  };
