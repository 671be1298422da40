import type { BagState } from './reducer';

export const getBagData = (bag: BagState) => bag.data;
export const getIsBagLoading = (bag: BagState) => bag.isLoading;
export const getDoesBagHaveError = (bag: BagState) => bag.error;
export const getIsBagInitialized = (bag: BagState) => !!bag.data;
