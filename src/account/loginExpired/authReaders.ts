import { getHasStoredEmailAndPassword, getIsLoginExpired } from '@/session/auth/selectors';
import { useStoreSelector } from '@/store/hooks';

export const useIsLoginExpired = () => useStoreSelector(({ auth }) => getIsLoginExpired(auth));
export const useHasStoredEmailAndPassword = () =>
  useStoreSelector(({ auth }) => getHasStoredEmailAndPassword(auth));
