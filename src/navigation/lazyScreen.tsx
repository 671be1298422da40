import { useEffect, useState } from 'react';
import type { ComponentType } from 'react';

import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { MKContainer } from '@/components/atoms/MKContainer';
import { FullError } from '@/components/molecules/errors/FullError';
import { useTrueAfter } from '@/hooks/timers';

export type LazyScreen = ComponentType & { preload: () => Promise<unknown> };

/** Most screens are there sooner, and a spinner that only flashes up is worse than none. */
const SPINNER_DELAY = 300;

/** What a stalled connection doesn't bring by then may never come. If it does, it takes the place of the error. */
const LONGEST_WAIT = 15000;

function ScreenLoading() {
  const isSlow = useTrueAfter(SPINNER_DELAY);
  const isStalled = useTrueAfter(LONGEST_WAIT);
  if (isStalled) return <FullError error="network" />;
  return isSlow ? <FullHeightLoading /> : <MKContainer />;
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

    if (Content) return <Content />;
    if (failedAttempt === attempt) {
      // What can't be had twice may be gone with an older version of the app: then a restart helps.
      const tryAgain = attempt === 1 ? () => setAttempt(2) : undefined;
      return <FullError error="network" handlePressFromError={tryAgain} />;
    }
    return <ScreenLoading />;
  }
  return Object.assign(Screen, { preload });
}
