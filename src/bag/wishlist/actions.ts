import type { Action } from '@/store/actions';

import { toFailure } from '@/api/errors/failure';
import type { WishlistData } from './types';

export const FETCH_WISHLIST_REQUEST = 'USER/FETCH_WISHLIST_REQUEST';
export const FETCH_WISHLIST_SUCCESS = 'USER/FETCH_WISHLIST_SUCCESS';
export const FETCH_WISHLIST_FAILURE = 'USER/FETCH_WISHLIST_FAILURE';
export const POST_WISHLIST_ITEM_REQUEST = 'USER/POST_WISHLIST_ITEM_REQUEST';
export const POST_WISHLIST_ITEM_SUCCESS = 'USER/POST_WISHLIST_ITEM_SUCCESS';
export const POST_WISHLIST_ITEM_FAILURE = 'USER/POST_WISHLIST_ITEM_FAILURE';
export const PATCH_WISHLIST_ITEM_REQUEST = 'USER/PATCH_WISHLIST_ITEM_REQUEST';
export const PATCH_WISHLIST_ITEM_SUCCESS = 'USER/PATCH_WISHLIST_ITEM_SUCCESS';
export const PATCH_WISHLIST_ITEM_FAILURE = 'USER/PATCH_WISHLIST_ITEM_FAILURE';
export const DELETE_WISHLIST_ITEM_REQUEST = 'USER/DELETE_WISHLIST_ITEM_REQUEST';
export const DELETE_WISHLIST_ITEM_SUCCESS = 'USER/DELETE_WISHLIST_ITEM_SUCCESS';
export const DELETE_WISHLIST_ITEM_FAILURE = 'USER/DELETE_WISHLIST_ITEM_FAILURE';
export const RESET_WISHLIST_ITEM_ERROR = 'USER/RESET_WISHLIST_ITEM_ERROR';

export const doFetchWishlistRequest = (): Action => ({ type: FETCH_WISHLIST_REQUEST });
export const doFetchWishlistSuccess = (data: WishlistData): Action => ({
  type: FETCH_WISHLIST_SUCCESS,
  payload: { data },
});
export const doFetchWishlistFailure = (error: unknown): Action => ({
  type: FETCH_WISHLIST_FAILURE,
  error: toFailure(error),
});

const begin =
  (type: string) =>
  (productId: number): Action => ({ type, payload: { productId } });
const succeed =
  (type: string) =>
  (productId: number, data: WishlistData): Action => ({ type, payload: { productId, data } });
const fail =
  (type: string) =>
  (productId: number, error: unknown): Action => ({ type, payload: { productId }, error: toFailure(error) });

export const doPostWishlistItemRequest = begin(POST_WISHLIST_ITEM_REQUEST);
export const doPostWishlistItemSuccess = succeed(POST_WISHLIST_ITEM_SUCCESS);
export const doPostWishlistItemFailure = fail(POST_WISHLIST_ITEM_FAILURE);
export const doPatchWishlistItemRequest = begin(PATCH_WISHLIST_ITEM_REQUEST);
export const doPatchWishlistItemSuccess = succeed(PATCH_WISHLIST_ITEM_SUCCESS);
export const doPatchWishlistItemFailure = fail(PATCH_WISHLIST_ITEM_FAILURE);
export const doDeleteWishlistItemRequest = begin(DELETE_WISHLIST_ITEM_REQUEST);
export const doDeleteWishlistItemSuccess = succeed(DELETE_WISHLIST_ITEM_SUCCESS);
export const doDeleteWishlistItemFailure = fail(DELETE_WISHLIST_ITEM_FAILURE);

export const doResetWishlistItemError = begin(RESET_WISHLIST_ITEM_ERROR);
