import { constants } from '@/api/constants';
import { createOVCInstance } from '@/api/createOVCInstance';
import { getLocalizationHeaders } from '@/localization/locale';
import { getWishlistId } from '@/session/profile/selectors';
import type { Operation } from '@/store/actions';

import { FETCH_WISHLIST_FAILURE, FETCH_WISHLIST_REQUEST, FETCH_WISHLIST_SUCCESS } from './reducer';
import type { WishlistData } from './reducer';

async function fetchWishlist(wishlistId: string) {
  const client = createOVCInstance({ functionName: 'fetchWishlist' });
  const { data } = await client.get<WishlistData>(constants.url_paths.wishlists.fetchWishlist(wishlistId), {
    params: { hydrate: true },
    headers: { ...constants.headers.json, ...getLocalizationHeaders() },
  });
  return data;
}

export const deFetchWishlistData = (): Operation => async (dispatch, getState) => {
  const { user } = getState();
  if (user.wishlist.isLoading) return;
  dispatch({ type: FETCH_WISHLIST_REQUEST });
  try {
    dispatch({ type: FETCH_WISHLIST_SUCCESS, payload: { data: await fetchWishlist(getWishlistId(user)) } });
  } catch (error) {
    dispatch({ type: FETCH_WISHLIST_FAILURE, error });
  }
};
