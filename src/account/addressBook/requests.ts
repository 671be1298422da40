import { constants } from '@/api/constants';
import { acceptGone } from '@/api/errors/failureKinds';
import { request } from '@/api/request';
import { list } from '@/api/shapes';
import { sanitizeStringsInObject } from '@/localization/format/inputs';
import { savedAddressShape } from '@/types/checkout';

const { addresses, legacyAddressBook } = constants.url_paths;

/** The addresses of an account, as the one-page checkout offers them. */
export const fetchAddresses = (userId: number) =>
  request({
    name: 'fetchAddresses',
    path: addresses.fetchOrPost(userId),
    answer: list(savedAddressShape),
  });

export const postAddress = (userId: number, address: object) =>
  request({
    name: 'postAddress',
    method: 'POST',
    path: addresses.fetchOrPost(userId),
    body: sanitizeStringsInObject(address),
    answer: savedAddressShape,
  });

export const deleteAddress = (userId: number, addressId: string) =>
  request({ name: 'deleteAddress', method: 'DELETE', path: addresses.delete(userId, addressId) }).catch(
    acceptGone,
  );

/** The older address book of the signed-in shopper, for everything else. */
export const legacyFetchAddresses = () =>
  request({
    name: 'legacyFetchAddresses',
    path: legacyAddressBook.fetchOrPostAddress,
    answer: list(savedAddressShape),
  });

export const legacyPostAddress = (address: object) =>
  request({
    name: 'legacyPostAddress',
    method: 'POST',
    path: legacyAddressBook.fetchOrPostAddress,
    body: sanitizeStringsInObject(address),
  });

export const legacyDeleteAddress = (addressId: string) =>
  request({
    name: 'legacyDeleteAddress',
    method: 'DELETE',
    path: legacyAddressBook.deleteAddress(addressId),
  }).catch(acceptGone);
