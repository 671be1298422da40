import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import * as slice from '@/session/slices/addresses';
import type { Operation } from '@/store/actions';

import { createMemberOperation } from '../memberOperation';
import { legacyDeleteAddress, legacyFetchAddresses, legacyPostAddress } from './requests';

/** They may still be in a list that was asked for before. */
const deletedIds = new Set<string>();

export const doFetchUserAddresses = () =>
  createMemberOperation({
    request: slice.doFetchUserAddressesRequest(),
    send: legacyFetchAddresses,
    success: addresses =>
      slice.doFetchUserAddressesSuccess(addresses.filter(({ id }) => !deletedIds.has(id))),
    failure: () => slice.doFetchUserAddressesFailure(),
  });

/** The new address appears in the list after the next fetch. */
export const doPostUserAddress = (address: object) =>
  createMemberOperation({
    request: slice.doPostAddressRequest(),
    send: () => legacyPostAddress(address),
    success: () => slice.doPostAddressSuccess(),
    failure: () => slice.doPostAddressFailure(),
  });

/**
 * Removes the addresses from the list only when all deletions have succeeded. The next fetch corrects the list after a
 * partial failure.
 */
export function doBulkDeleteUserAddresses(ids: string[]): Operation {
  performLayoutAnimation();
  return createMemberOperation({
    request: slice.doDeleteAddressRequest(),
    send: () => Promise.all(ids.map(id => legacyDeleteAddress(id).then(() => deletedIds.add(id)))),
    success() {
      performLayoutAnimation();
      return slice.doDeleteAddressSuccess(ids);
    },
    failure: () => slice.doDeleteAddressFailure(),
  });
}

export const doDeleteUserAddress = (id: string) => doBulkDeleteUserAddresses([id]);
