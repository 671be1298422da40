import { combineReducers } from 'redux';
import type { Reducer } from 'redux';

import type { Action } from '@/store/actions';
import type { CheckoutAddress } from '@/types/checkout';

import * as types from '../actionTypes';

export type AddressRequestStatus = 'idle' | 'loading' | 'success' | 'error';

/** An entry of the address book, as the platform returns it. */
export type SavedAddress = Omit<CheckoutAddress, 'city' | 'state'> &
  Partial<Pick<CheckoutAddress, 'city' | 'state'>>;

export type UserAddressState = {
  postingAddressStatus: AddressRequestStatus;
  deletingAddressStatus: AddressRequestStatus;
  fetchingAddressStatus: AddressRequestStatus;
  addresses: SavedAddress[];
};

const followRequest =
  (request: string, success: string, failure: string) =>
  (state: AddressRequestStatus = 'idle', { type }: Action): AddressRequestStatus => {
    if (type === request) return 'loading';
    if (type === success) return 'success';
    return type === failure ? 'error' : state;
  };

function addresses(state: SavedAddress[] = [], { type, payload }: Action): SavedAddress[] {
  switch (type) {
    case types.FETCH_USER_ADDRESSES_SUCCESS:
      return payload as SavedAddress[];
    case types.DELETE_USER_ADDRESS_SUCCESS:
      return state.filter(({ id }) => !(payload as string[]).includes(id));
    default:
      return state;
  }
}

const reduceAddresses = combineReducers({
  postingAddressStatus: followRequest(
    types.POST_USER_ADDRESS_REQUEST,
    types.POST_USER_ADDRESS_SUCCESS,
    types.POST_USER_ADDRESS_FAILURE,
  ),
  deletingAddressStatus: followRequest(
    types.DELETE_USER_ADDRESS_REQUEST,
    types.DELETE_USER_ADDRESS_SUCCESS,
    types.DELETE_USER_ADDRESS_FAILURE,
  ),
  fetchingAddressStatus: followRequest(
    types.FETCH_USER_ADDRESSES_REQUEST,
    types.FETCH_USER_ADDRESSES_SUCCESS,
    types.FETCH_USER_ADDRESSES_FAILURE,
  ),
  addresses,
});

/** One account's addresses never stay for the next. */
const IDENTITY_CHANGES = [
  types.POST_GUEST_USER_SUCCESS,
  types.LOGIN_SUCCESS,
  types.POST_OVC_REGISTERED_USER_SUCCESS,
];

export const addressReducer: Reducer<UserAddressState, Action> = (state, action) =>
  reduceAddresses(IDENTITY_CHANGES.includes(action.type) ? undefined : state, action);
