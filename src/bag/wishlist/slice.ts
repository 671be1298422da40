import type { Failure } from '@/api/errors/failure';
import type { WishlistLine } from '@/catalog/model/types';
import { doLoginSuccess, doPostGuestUserSuccess } from '@/session/actions';
import type { UserState } from '@/session/userState';
import { createAction, createReducer, on } from '@/store/slice';
import { stored, transient } from '@/store/stored';

import { wishlistShape } from './requests';
import type { WishlistData } from './requests';

export type WishlistState = {
  /** The platform's latest answer. */
  data: WishlistData | null;
  /** The whole wishlist is being fetched. */
  isLoading: boolean;
  error: Failure | null;
  /** By product id: it is being added, changed or removed. */
  loadingById: Record<string, boolean | undefined>;
  errorsById: Record<string, Failure | undefined>;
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

export const transformUserWishlist = stored(INITIAL_WISHLIST_STATE, {
  data: wishlistShape,
  isLoading: transient,
  error: transient,
  loadingById: transient,
  errorsById: transient,
});

type Success = { productId: number; data: WishlistData };
type FailurePayload = { productId: number; error: Failure };

export const doFetchWishlistRequest = createAction('USER/FETCH_WISHLIST_REQUEST');
export const doFetchWishlistSuccess = createAction<WishlistData>('USER/FETCH_WISHLIST_SUCCESS');
export const doFetchWishlistFailure = createAction<Failure>('USER/FETCH_WISHLIST_FAILURE');

export const doPostWishlistItemRequest = createAction<number>('USER/POST_WISHLIST_ITEM_REQUEST');
export const doPostWishlistItemSuccess = createAction<Success>('USER/POST_WISHLIST_ITEM_SUCCESS');
export const doPostWishlistItemFailure = createAction<FailurePayload>('USER/POST_WISHLIST_ITEM_FAILURE');

export const doPatchWishlistItemRequest = createAction<number>('USER/PATCH_WISHLIST_ITEM_REQUEST');
export const doPatchWishlistItemSuccess = createAction<Success>('USER/PATCH_WISHLIST_ITEM_SUCCESS');
export const doPatchWishlistItemFailure = createAction<FailurePayload>('USER/PATCH_WISHLIST_ITEM_FAILURE');

export const doDeleteWishlistItemRequest = createAction<number>('USER/DELETE_WISHLIST_ITEM_REQUEST');
export const doDeleteWishlistItemSuccess = createAction<Success>('USER/DELETE_WISHLIST_ITEM_SUCCESS');
export const doDeleteWishlistItemFailure = createAction<FailurePayload>('USER/DELETE_WISHLIST_ITEM_FAILURE');

/** The shopper has seen the error. */
export const doResetWishlistItemError = createAction<number>('USER/RESET_WISHLIST_ITEM_ERROR');

/** Large fields that are not stored here. Screens read them from the product's own record. */
const LEFT_OUT = { variants: undefined, categories: undefined, colors: undefined, sizes: null };

const toStoredForm = (data: WishlistData): WishlistData => ({
  ...data,
  items: data.items.map(item => ({ ...item, ...LEFT_OUT })),
});

const mark = (
  wishlist: WishlistState,
  productId: number,
  isLoading: boolean | undefined,
  failure?: Failure,
): WishlistState => ({
  ...wishlist,
  loadingById: { ...wishlist.loadingById, [productId]: isLoading },
  errorsById: { ...wishlist.errorsById, [productId]: failure },
});

export const wishlistReducer = createReducer(INITIAL_WISHLIST_STATE, [
  on(doFetchWishlistRequest, wishlist => ({ ...wishlist, isLoading: true, error: null })),
  on(doFetchWishlistSuccess, (wishlist, data) => ({
    ...wishlist,
    isLoading: false,
    error: null,
    data: toStoredForm(data),
  })),
  on(doFetchWishlistFailure, (wishlist, error) => ({ ...wishlist, isLoading: false, error })),

  on(
    [doPostWishlistItemRequest, doPatchWishlistItemRequest, doDeleteWishlistItemRequest],
    (wishlist, productId) => mark(wishlist, productId, true),
  ),
  on([doPostWishlistItemSuccess, doPatchWishlistItemSuccess], (wishlist, { productId, data }) => ({
    ...mark(wishlist, productId, false),
    data: toStoredForm(data),
  })),
  on(doDeleteWishlistItemSuccess, (wishlist, { productId, data }) => ({
    ...mark(wishlist, productId, undefined),
    data: toStoredForm(data),
  })),
  on(
    [doPostWishlistItemFailure, doPatchWishlistItemFailure, doDeleteWishlistItemFailure],
    (wishlist, { productId, error }) => mark(wishlist, productId, false, error),
  ),
  on(doResetWishlistItemError, (wishlist, productId) => ({
    ...wishlist,
    errorsById: { ...wishlist.errorsById, [productId]: undefined },
  })),

  on([doLoginSuccess, doPostGuestUserSuccess], ({ isLoading }) => ({ ...INITIAL_WISHLIST_STATE, isLoading })),
]);

type ProductId = number | undefined;

const NO_ITEMS: WishlistLine[] = [];

/** All take the `user` slice. Product ids compare exactly: a text finds nothing. */
export const getWishlistItems = ({ wishlist }: UserState) => wishlist.data?.items ?? NO_ITEMS;
export const getNumberOfItemsInWishlist = ({ wishlist }: UserState) => wishlist.data?.count ?? 0;
export const getIsWishlistLoading = ({ wishlist }: UserState) => wishlist.isLoading;

export const getWishlistItemFromProductId = (user: UserState, productId: ProductId) =>
  productId === undefined ? undefined : getWishlistItems(user).find(item => item.productId === productId);

export const getWishlistItemIdFromProductId = (user: UserState, productId: ProductId) =>
  getWishlistItemFromProductId(user, productId)?.id;

export const getIsItemInWishlist = (user: UserState, productId: ProductId) =>
  !!getWishlistItemIdFromProductId(user, productId);

export const getIsWishlistItemLoading = ({ wishlist }: UserState, productId: number) =>
  wishlist.loadingById[productId] === true;

export const getWishlistItemError = ({ wishlist }: UserState, productId: number) =>
  wishlist.errorsById[productId];
