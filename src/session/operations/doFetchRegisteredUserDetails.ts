import { querifyApiCall } from '@/api/queryClient';
import type { Operation } from '@/store/actions';

import {
  doFetchRegisteredUserDetailsFailure,
  doFetchRegisteredUserDetailsRequest,
  doFetchRegisteredUserDetailsSuccess,
} from '../profile/actions';
import { fetchRegisteredUserProfile } from '../requests';

/** Reads the signed-in shopper's profile again. */
export const doFetchRegisteredUserDetails =
  (setLoadingFalseOnSuccess = false): Operation =>
  async dispatch => {
    dispatch(doFetchRegisteredUserDetailsRequest());
    try {
      const profile = await querifyApiCall({
        queryKey: 'fetch-registered-user-profile',
        queryFn: fetchRegisteredUserProfile,
      });
      dispatch(doFetchRegisteredUserDetailsSuccess(profile, setLoadingFalseOnSuccess));
    } catch (error) {
      dispatch(doFetchRegisteredUserDetailsFailure(error));
      throw error;
    }
  };
