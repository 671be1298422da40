import type { RootState } from '@/store/rootState';

/** Gives the test whether the shopper is still the same. What is answered after a logout concerns nobody. */
export function rememberShopper(getState: () => RootState): () => boolean {
  const { email } = getState().auth;
  return () => getState().auth.email === email;
}
