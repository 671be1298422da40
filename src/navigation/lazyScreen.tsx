import { useEffect, useState } from 'react';
import type { ComponentType } from 'react';

import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { FullError } from '@/components/molecules/errors/FullError';
import { useTrueAfter } from '@/hooks/timers';

export type LazyScreen = ComponentType & { preload: () => Promise<unknown> };

/** How long, in ms, to wait before an error is shown. If the screen loads after all, it replaces the error. */
const LONGEST_WAIT = 15000;
/** Between the attempts while the error is shown, in ms. */
const RETRY_DELAY = 10000;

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
    const [isLoading, setIsLoading] = useState(true);
    const [failures, setFailures] = useState(0);

    useEffect(() => {
      if (Content) return undefined;
      const attempt = () =>
        preload().then(
          content => setContent(() => content),
          () => {
            setFailures(failures + 1);
            setIsLoading(false);
          },
        );
      if (isLoading) {
        void attempt();
        return undefined;
      }
      // The error page promises it.
      const timer = setTimeout(attempt, RETRY_DELAY);
      return () => clearTimeout(timer);
    }, [Content, isLoading, failures]);

    if (Content) return <Content />;
    if (isLoading) return <ScreenLoading />;
    // After two failures the files may belong to an old version that is no longer on the server. The button then restarts
    // the app.
    const tryNow = failures === 1 ? () => setIsLoading(true) : undefined;
    return <FullError error="network" handlePressFromError={tryNow} />;
  }
  return Object.assign(Screen, { preload });
}
