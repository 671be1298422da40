/*
 * Changes the password and tells the store about it once the platform has agreed.
 */
import type { Operation } from '@/store/actions';

import {
  doPostNewPasswordFailure,
  doPostNewPasswordRequest,
  doPostNewPasswordSuccess,
} from '../profile/actions';
import { postNewPassword } from '../requests';
import type { NewPassword } from '../types';
import { rememberShopper } from './rememberShopper';

/** The running token stays good; the next one is asked for with the new password. */
export const doPostNewPassword =
  (change: NewPassword): Operation =>
  async (dispatch, getState) => {
    const isSameShopper = rememberShopper(getState);
    dispatch(doPostNewPasswordRequest());
    try {
      await postNewPassword(change);
      // Passes on the change itself, as the request's result isn't used. The check compares
      // e-mails, so a new password alone doesn't affect it.
      if (isSameShopper()) dispatch(doPostNewPasswordSuccess(change));
    } catch (error) {
      if (isSameShopper()) dispatch(doPostNewPasswordFailure(error));
      throw error;
    }
  };
