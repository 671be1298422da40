import type { WishlistLine } from '@/catalog/model/types';
import { doLoginSuccess, doPostGuestUserSuccess } from '@/session/actions';
import type { Action } from '@/store/actions';

import type { Failure } from '@/api/errors/failure';
import * as types from './actions';
import type { WishlistData, WishlistState } from './types';

declare module '@/session/userState' {
  interface UserState {
    wishlist: WishlistState;
  }
}

export const INITIAL_WISHLIST_STATE: WishlistState = {
  data: null,
  isLoading: false,
  error: null,
  loadingById: {},
  errorsById: {},
};

/** Every action has the members that its type calls for. */
type Payload = { productId: number; data: WishlistData };

/**
 * Without what weighs most and is read from the product store. The members stay as null: that there is one called
 * `sizes` tells a line of the wishlist from other products.
 */
const toStoredForm = (data: WishlistData): WishlistData => ({
  ...data,
  items: data.items.map(
    item =>
      ({ ...item, variants: null, categories: null, colors: null, sizes: null }) as unknown as WishlistLine,
  ),
});

const mark = (
  state: WishlistState,
  productId: number,
  isLoading: boolean | undefined,
  failure?: Failure,
): WishlistState => ({
  ...state,
  loadingById: { ...state.loadingById, [productId]: isLoading },
  errorsById: { ...state.errorsById, [productId]: failure },
});

export function wishlistReducer(
  state = INITIAL_WISHLIST_STATE,
  { type, payload, error }: Action,
): WishlistState {
  const { productId, data } = (payload ?? {}) as Payload;
  switch (type) {
    case types.FETCH_WISHLIST_REQUEST:
      return { ...state, isLoading: true, error: null };
    case types.FETCH_WISHLIST_SUCCESS:
      return { ...state, isLoading: false, error: null, data: toStoredForm(data) };
    case types.FETCH_WISHLIST_FAILURE:
      return { ...state, isLoading: false, error: error as Failure };

    case types.POST_WISHLIST_ITEM_REQUEST:
    case types.PATCH_WISHLIST_ITEM_REQUEST:
    case types.DELETE_WISHLIST_ITEM_REQUEST:
      return mark(state, productId, true);
    case types.POST_WISHLIST_ITEM_SUCCESS:
    case types.PATCH_WISHLIST_ITEM_SUCCESS:
      return { ...mark(state, productId, false), data: toStoredForm(data) };
    case types.DELETE_WISHLIST_ITEM_SUCCESS:
      return { ...mark(state, productId, undefined), data: toStoredForm(data) };
    case types.POST_WISHLIST_ITEM_FAILURE:
    case types.PATCH_WISHLIST_ITEM_FAILURE:
    case types.DELETE_WISHLIST_ITEM_FAILURE:
      return mark(state, productId, false, error as Failure);
    case types.RESET_WISHLIST_ITEM_ERROR:
      return { ...state, errorsById: { ...state.errorsById, [productId]: undefined } };

    case doLoginSuccess.type:
    case doPostGuestUserSuccess.type:
      return { ...INITIAL_WISHLIST_STATE, isLoading: state.isLoading };
    default:
      return state;
  }
}
