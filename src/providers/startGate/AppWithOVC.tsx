import { useDeferredValue } from 'react';
import type { PropsWithChildren } from 'react';

import { useWelcome } from '@/account/onboarding/earlyStart';
import { LOAD_STORIES } from '@/platform/build';

import { AppLaunchLoading } from './AppLaunchLoading';
import { useInitializeAppUI } from './useInitializeAppUI';
import { useShouldFullAppRender } from './useShouldFullAppRender';

type Props = PropsWithChildren<{ areAllServicesLoaded: boolean }>;

/** The start gate: the app proper opens when the shopper, the bag and the remote flags are there. */
export function AppWithOVC({ areAllServicesLoaded, children }: Props) {
  const shouldFullAppRender = useShouldFullAppRender(areAllServicesLoaded);
  const isUIInitialized = useInitializeAppUI(shouldFullAppRender);
  const isOpen = LOAD_STORIES || (isUIInitialized && shouldFullAppRender);
  // Below the first slides the app is rendered in pieces: a new shopper taps meanwhile.
  const isOpenBelow = useDeferredValue(isOpen);
  const isCovered = useWelcome(({ isShown }) => isShown);
  return (isCovered ? isOpenBelow : isOpen) ? children : <AppLaunchLoading />;
}
