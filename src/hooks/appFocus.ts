import { useStoreSelector } from '@/store/hooks';
import * as transitions from '@/utils/appFocus';

import { usePrevious } from './valueChanges';

/** Each is true in the render in which the app's state has changed so, and never in the first one. */
function useTransition(hasHappened: typeof transitions.appJustBackgrounded) {
  const appState = useStoreSelector(state => state.appState);
  return hasHappened(usePrevious(appState), appState);
}

export const useAppJustBackgrounded = () => useTransition(transitions.appJustBackgrounded);
export const useAppJustForegrounded = () => useTransition(transitions.appJustForegrounded);
export const useAppJustCameIntoFocus = () => useTransition(transitions.appJustCameIntoFocus);
export const useAppJustLeftFocus = () => useTransition(transitions.appJustLeftFocus);
