import type { UserState } from '../userState';

export const getUserAddressState = (user: UserState) => user.address;
export const getPostingAddressStatus = (user: UserState) => user.address.postingAddressStatus;
export const getDeletingAddressStatus = (user: UserState) => user.address.deletingAddressStatus;
export const getFetchingAddressStatus = (user: UserState) => user.address.fetchingAddressStatus;
export const getFetchedUserAddresses = (user: UserState) => user.address.addresses;
