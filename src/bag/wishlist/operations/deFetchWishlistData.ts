import { getWishlistId } from '@/session/slices/profile';
import type { Operation } from '@/store/actions';

import { doFetchWishlistFailure, doFetchWishlistRequest, doFetchWishlistSuccess } from '../actions';
import { platformWishlist } from '../platformWishlist';

/** Fetches the wishlist anew. How it went is told by the slice. */
export const deFetchWishlistData = (): Operation => async (dispatch, getState) => {
  // Without a shopper there is nothing to fetch, and no failure to show.
  getWishlistId(getState().user);
  dispatch(doFetchWishlistRequest());
  try {
    dispatch(doFetchWishlistSuccess(await platformWishlist.read(getState)));
  } catch (error) {
    dispatch(doFetchWishlistFailure(error));
  }
};
