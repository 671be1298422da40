import { useDeferredValue } from 'react';
import type { PropsWithChildren } from 'react';

import { useWelcome } from '@/account/onboarding/earlyStart';
import { LOAD_STORIES } from '@/platform/build';

import { AppLaunchLoading } from './AppLaunchLoading';
import { useInitializeAppData } from './useInitializeAppData';
import { useInitializeAppUI } from './useInitializeAppUI';
import { useShouldFullAppRender } from './useShouldFullAppRender';

type Props = PropsWithChildren<{ areAllServicesLoaded: boolean }>;

/** The start gate: renders the app when the user, the bag and the remote flags are available. */
export function AppWithOVC({ areAllServicesLoaded, children }: Props) {
  // Here and not on the page below, which the arrival of a user takes away.
  const initializeAppData = useInitializeAppData();
  const shouldFullAppRender = useShouldFullAppRender(areAllServicesLoaded);
  const isUIInitialized = useInitializeAppUI(shouldFullAppRender);
  const isOpen = LOAD_STORIES || (isUIInitialized && shouldFullAppRender);
  // Deferred, so that the onboarding slides above respond to taps while the app renders.
  const isOpenBelow = useDeferredValue(isOpen);
  const isCovered = useWelcome(({ isShown }) => isShown);
  if (isCovered ? isOpenBelow : isOpen) return children;
  // Above it are the first slides, or the boot splash.
  return <AppLaunchLoading isCovered={isCovered || !isUIInitialized} onRefresh={initializeAppData} />;
}
