import { useStoreSelector } from '@/store/hooks';
import * as transitions from '@/utils/appFocus';

import { usePrevious } from './valueChanges';

/** True only in the render right after this change of the app's state, and never in the first render. */
function useTransition(hasHappened: typeof transitions.appJustBackgrounded) {
  const appState = useStoreSelector(state => state.appState);
  return hasHappened(usePrevious(appState), appState);
}

export const useAppJustBackgrounded = () => useTransition(transitions.appJustBackgrounded);
export const useAppJustForegrounded = () => useTransition(transitions.appJustForegrounded);
export const useAppJustCameIntoFocus = () => useTransition(transitions.appJustCameIntoFocus);
export const useAppJustLeftFocus = () => useTransition(transitions.appJustLeftFocus);
