import type { Operation } from '@/store/actions';

import {
  doPatchRegisteredUserProfileFailure,
  doPatchRegisteredUserProfileRequest,
  doPatchRegisteredUserProfileSuccess,
} from '../profile/actions';
import { patchRegisteredUserProfile } from '../requests';
import type { ProfilePatch } from '../requests';

export const doPatchRegisteredUserProfile =
  (userId: number, patch: ProfilePatch): Operation =>
  async dispatch => {
    dispatch(doPatchRegisteredUserProfileRequest());
    try {
      dispatch(doPatchRegisteredUserProfileSuccess(await patchRegisteredUserProfile(userId, patch)));
    } catch (error) {
      dispatch(doPatchRegisteredUserProfileFailure(error));
      throw error;
    }
  };
