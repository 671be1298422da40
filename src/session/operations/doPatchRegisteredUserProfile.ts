/*
 * Sends a profile change and stores what the platform answers, not what was sent.
 */
import type { Operation } from '@/store/actions';

import {
  doPatchRegisteredUserProfileFailure,
  doPatchRegisteredUserProfileRequest,
  doPatchRegisteredUserProfileSuccess,
} from '../profile/actions';
import { patchRegisteredUserProfile } from '../requests';
import type { ProfilePatch } from '../requests';
import { rememberShopper } from './rememberShopper';

export const doPatchRegisteredUserProfile =
  (userId: number, patch: ProfilePatch): Operation =>
  async (dispatch, getState) => {
    // Compares by the e-mail in the store. A new address from this patch isn't there yet when the
    // check runs, so changing it doesn't look like another shopper.
    const isSameShopper = rememberShopper(getState);
    dispatch(doPatchRegisteredUserProfileRequest());
    try {
      const changed = await patchRegisteredUserProfile(userId, patch);
      if (isSameShopper()) dispatch(doPatchRegisteredUserProfileSuccess(changed));
    } catch (error) {
      if (isSameShopper()) dispatch(doPatchRegisteredUserProfileFailure(error));
      throw error;
    }
  };
