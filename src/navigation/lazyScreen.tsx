import { useEffect, useState } from 'react';
import type { ComponentType } from 'react';

import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { FullError } from '@/components/molecules/errors/FullError';
import { useTrueAfter } from '@/hooks/timers';
import { network } from '@/platform/network';

export type LazyScreen = ComponentType & { preload: () => Promise<unknown> };

/** How long, in ms, to wait before an error is shown. If the screen loads after all, it replaces the error. */
const LONGEST_WAIT = 15000;

function ScreenLoading() {
  const isStalled = useTrueAfter(LONGEST_WAIT);
  return isStalled ? <FullError error="network" /> : <FullHeightLoading />;
}

/** A screen whose code is loaded when it is first shown, or before by `preload`. */
export function lazyScreen(load: () => Promise<ComponentType>): LazyScreen {
  let loaded: ComponentType | undefined;
  const preload = async () => (loaded ??= await load());

  function Screen() {
    const [Content, setContent] = useState(() => loaded);
    const [attempt, setAttempt] = useState(1);
    const [failedAttempt, setFailedAttempt] = useState(0);

    useEffect(() => {
      if (Content) return;
      preload().then(
        content => setContent(() => content),
        () => setFailedAttempt(attempt),
      );
    }, [Content, attempt]);

    // If loading fails twice, the files may belong to an old version that is no longer on the server. The error page then
    // offers a restart.
    const hasFailed = failedAttempt === attempt;
    const canTryAgain = hasFailed && attempt === 1;
    const tryAgain = () => setAttempt(2);
    // The error page promises it.
    useEffect(() => {
      if (canTryAgain) return network.onChange(isReachable => isReachable && tryAgain());
    }, [canTryAgain]);

    if (Content) return <Content />;
    if (hasFailed) {
      return <FullError error="network" handlePressFromError={canTryAgain ? tryAgain : undefined} />;
    }
    return <ScreenLoading />;
  }
  return Object.assign(Screen, { preload });
}
