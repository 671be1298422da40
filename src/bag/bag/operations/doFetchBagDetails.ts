import { logEvent } from '@/analytics/events';
import { getBagId } from '@/session/slices/profile';
import type { Operation } from '@/store/actions';

import { doFetchBagDetailsFailure, doFetchBagDetailsRequest, doFetchBagDetailsSuccess } from '../actions';
import { platformBag } from '../platformBag';
import { getBagCount } from '../selectors';

/** Fetches the bag anew. How a request went is told by the slice. */
export const doFetchBagDetails = (): Operation => async (dispatch, getState) => {
  // Without a shopper there is nothing to fetch, and no failure to show.
  getBagId(getState().user);
  dispatch(doFetchBagDetailsRequest());
  try {
    const res = await platformBag.read(getState);
    if (res.count === 0 && getBagCount(getState().bag) > 0) logEvent('cartCleared');
    dispatch(doFetchBagDetailsSuccess(res));
  } catch (error) {
    dispatch(doFetchBagDetailsFailure(error));
  }
};
