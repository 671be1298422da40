/*
 * Loads the registered profile into the store, provided that the shopper who asked is still the
 * one signed in.
 */
import { querifyApiCall } from '@/api/queryClient';
import type { Operation } from '@/store/actions';

import {
  doFetchRegisteredUserDetailsFailure,
  doFetchRegisteredUserDetailsRequest,
  doFetchRegisteredUserDetailsSuccess,
} from '../profile/actions';
import { fetchRegisteredUserProfile } from '../requests';
import { rememberShopper } from './rememberShopper';

/** Reads the signed-in shopper's profile again. */
export const doFetchRegisteredUserDetails =
  (setLoadingFalseOnSuccess = false): Operation =>
  async (dispatch, getState) => {
    // Taken before the first await. If auth.email differs when the answer comes, neither success
    // nor failure is recorded, so one shopper's profile can't end up with the next; an error is
    // still thrown to the caller.
    const isSameShopper = rememberShopper(getState);
    dispatch(doFetchRegisteredUserDetailsRequest());
    try {
      const profile = await querifyApiCall({
        queryKey: 'fetch-registered-user-profile',
        queryFn: fetchRegisteredUserProfile,
      });
      if (isSameShopper()) dispatch(doFetchRegisteredUserDetailsSuccess(profile, setLoadingFalseOnSuccess));
    } catch (error) {
      if (isSameShopper()) dispatch(doFetchRegisteredUserDetailsFailure(error));
      throw error;
    }
  };
