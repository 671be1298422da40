import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import * as slice from '@/session/slices/addresses';
import { getRegisteredProfile } from '@/session/slices/profile';
import type { Action, Operation } from '@/store/actions';
import type { RootState } from '@/store/rootState';

import { legacyDeleteAddress, legacyFetchAddresses, legacyPostAddress } from './requests';

const getMemberId = ({ user }: RootState) => getRegisteredProfile(user)?.id;

type Steps<Result> = {
  request: Action;
  send: () => Promise<Result>;
  success: (result: Result) => Action;
  failure: Action;
};

/** Never fails: the status in the store tells how it went. What another account has asked for is dropped. */
const createOperation =
  <Result>({ request, send, success, failure }: Steps<Result>): Operation =>
  async (dispatch, getState) => {
    const memberId = getMemberId(getState());
    dispatch(request);
    const outcome = await send().then(success, () => failure);
    if (getMemberId(getState()) === memberId) dispatch(outcome);
  };

export const doFetchUserAddresses = () =>
  createOperation({
    request: slice.doFetchUserAddressesRequest(),
    send: legacyFetchAddresses,
    success: slice.doFetchUserAddressesSuccess,
    failure: slice.doFetchUserAddressesFailure(),
  });

/** The list learns of the new address when it is fetched again. */
export const doPostUserAddress = (address: object) =>
  createOperation({
    request: slice.doPostAddressRequest(),
    send: () => legacyPostAddress(address),
    success: () => slice.doPostAddressSuccess(),
    failure: slice.doPostAddressFailure(),
  });

/** All leave the list together, or none does: the next fetch brings it in line with the platform. */
export function doBulkDeleteUserAddresses(ids: string[]): Operation {
  performLayoutAnimation();
  return createOperation({
    request: slice.doDeleteAddressRequest(),
    send: () => Promise.all(ids.map(legacyDeleteAddress)),
    success() {
      performLayoutAnimation();
      return slice.doDeleteAddressSuccess(ids);
    },
    failure: slice.doDeleteAddressFailure(),
  });
}

export const doDeleteUserAddress = (id: string) => doBulkDeleteUserAddresses([id]);
