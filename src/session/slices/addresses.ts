import { list } from '@/api/shapes';
import { createAction, createReducer, on } from '@/store/slice';
import { stored, transient } from '@/store/stored';
import { savedAddressShape } from '@/types/checkout';
import type { SavedAddress } from '@/types/checkout';

import { doLoginSuccess, doPostGuestUserSuccess, doPostRegisteredUserSuccess } from '../actions';
import type { UserState } from '../userState';

export type AddressRequestStatus = 'idle' | 'loading' | 'success' | 'error';

export type UserAddressState = {
  postingAddressStatus: AddressRequestStatus;
  deletingAddressStatus: AddressRequestStatus;
  fetchingAddressStatus: AddressRequestStatus;
  addresses: SavedAddress[];
};

declare module '@/session/userState' {
  interface UserState {
    address: UserAddressState;
  }
}

const INITIAL_ADDRESS_STATE: UserAddressState = {
  postingAddressStatus: 'idle',
  deletingAddressStatus: 'idle',
  fetchingAddressStatus: 'idle',
  addresses: [],
};

export const doFetchUserAddressesRequest = createAction('ADDRESSES/FETCH_USER_ADDRESSES_REQUEST');
export const doFetchUserAddressesSuccess = createAction<SavedAddress[]>(
  'ADDRESSES/FETCH_USER_ADDRESSES_SUCCESS',
);
export const doFetchUserAddressesFailure = createAction('ADDRESSES/FETCH_USER_ADDRESSES_FAILURE');

export const doPostAddressRequest = createAction('USER/POST_USER_ADDRESS_REQUEST');
/** The list stays as it is until it is fetched again. */
export const doPostAddressSuccess = createAction('USER/POST_USER_ADDRESS_SUCCESS');
export const doPostAddressFailure = createAction('USER/POST_USER_ADDRESS_FAILURE');

export const doDeleteAddressRequest = createAction('USER/DELETE_USER_ADDRESS_REQUEST');
export const doDeleteAddressSuccess = createAction<SavedAddress['id'][]>('USER/DELETE_USER_ADDRESS_SUCCESS');
export const doDeleteAddressFailure = createAction('USER/DELETE_USER_ADDRESS_FAILURE');

export const addressReducer = createReducer(INITIAL_ADDRESS_STATE, [
  on(doFetchUserAddressesRequest, state => ({ ...state, fetchingAddressStatus: 'loading' })),
  on(doFetchUserAddressesSuccess, (state, addresses) => ({
    ...state,
    fetchingAddressStatus: 'success',
    addresses,
  })),
  on(doFetchUserAddressesFailure, state => ({ ...state, fetchingAddressStatus: 'error' })),

  on(doPostAddressRequest, state => ({ ...state, postingAddressStatus: 'loading' })),
  on(doPostAddressSuccess, state => ({ ...state, postingAddressStatus: 'success' })),
  on(doPostAddressFailure, state => ({ ...state, postingAddressStatus: 'error' })),

  on(doDeleteAddressRequest, state => ({ ...state, deletingAddressStatus: 'loading' })),
  on(doDeleteAddressSuccess, (state, deletedIds) => ({
    ...state,
    deletingAddressStatus: 'success',
    addresses: state.addresses.filter(({ id }) => !deletedIds.includes(id)),
  })),
  on(doDeleteAddressFailure, state => ({ ...state, deletingAddressStatus: 'error' })),

  // One account's addresses never stay for the next.
  on([doPostGuestUserSuccess, doLoginSuccess, doPostRegisteredUserSuccess], () => INITIAL_ADDRESS_STATE),
]);

export const transformUserAddress = stored(INITIAL_ADDRESS_STATE, {
  postingAddressStatus: transient,
  deletingAddressStatus: transient,
  fetchingAddressStatus: transient,
  addresses: list(savedAddressShape),
});

/** All take the `user` slice. */
export const getUserAddressState = (user: UserState) => user.address;
export const getPostingAddressStatus = (user: UserState) => user.address.postingAddressStatus;
export const getDeletingAddressStatus = (user: UserState) => user.address.deletingAddressStatus;
export const getFetchingAddressStatus = (user: UserState) => user.address.fetchingAddressStatus;
export const getFetchedUserAddresses = (user: UserState) => user.address.addresses;
