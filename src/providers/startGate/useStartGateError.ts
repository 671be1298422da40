import { getDoesBagHaveError, getIsBagInitialized, getIsBagLoading } from '@/bag/slice';
import { getIsUserInitialized, getUserProfileError } from '@/session/slices/profile';
import { useStoreSelector } from '@/store/hooks';
import type { RootState } from '@/store/rootState';

const hasBagFailed = ({ user, bag }: RootState) =>
  getIsUserInitialized(user) &&
  !getIsBagInitialized(bag) &&
  !getIsBagLoading(bag) &&
  !!getDoesBagHaveError(bag);

/** The start is stuck and needs the shopper: there is no user, or no bag. */
export const useStartGateError = (): boolean =>
  useStoreSelector(state => !!getUserProfileError(state.user) || hasBagFailed(state));
