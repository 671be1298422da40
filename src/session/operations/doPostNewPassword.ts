import type { Operation } from '@/store/actions';

import {
  doPostNewPasswordFailure,
  doPostNewPasswordRequest,
  doPostNewPasswordSuccess,
} from '../profile/actions';
import { postNewPassword } from '../requests';
import type { NewPassword } from '../types';

/** The running token stays good; the next one is asked for with the new password. */
export const doPostNewPassword =
  (change: NewPassword): Operation =>
  async dispatch => {
    dispatch(doPostNewPasswordRequest());
    try {
      await postNewPassword(change);
      dispatch(doPostNewPasswordSuccess(change));
    } catch (error) {
      dispatch(doPostNewPasswordFailure(error));
      throw error;
    }
  };
