import { LOGIN_SUCCESS, POST_GUEST_USER_SUCCESS } from '@/session/actionTypes';
import type { Action } from '@/store/actions';

export type WishlistData = { count: number; items: { id: string; productId: number }[] };

export type WishlistState = {
  data: WishlistData | null;
  isLoading: boolean;
  error: unknown;
  loadingById: Record<string, boolean>;
  errorsById: Record<string, unknown>;
};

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

export const FETCH_WISHLIST_REQUEST = 'USER/FETCH_WISHLIST_REQUEST';
export const FETCH_WISHLIST_SUCCESS = 'USER/FETCH_WISHLIST_SUCCESS';
export const FETCH_WISHLIST_FAILURE = 'USER/FETCH_WISHLIST_FAILURE';

export function wishlistReducer(
  state = INITIAL_WISHLIST_STATE,
  { type, payload, error }: Action,
): WishlistState {
  switch (type) {
    case FETCH_WISHLIST_REQUEST:
      return { ...state, isLoading: true, error: null };
    case FETCH_WISHLIST_SUCCESS:
      return { ...state, isLoading: false, error: null, data: (payload as { data: WishlistData }).data };
    case FETCH_WISHLIST_FAILURE:
      return { ...state, isLoading: false, error: (error as Error).message };
    case LOGIN_SUCCESS:
    case POST_GUEST_USER_SUCCESS:
      return { ...INITIAL_WISHLIST_STATE, isLoading: state.isLoading };
    default:
      return state;
  }
}
