import { useEffect, useState } from 'react';
import type { ComponentType } from 'react';

import { useTrueAfter } from '@/hooks/timers';

/**
 * How long, in ms, to wait before code is loaded that nothing has needed yet, so that it doesn't delay the first screen.
 * In a browser tab that stays open for days it must be there: a new version takes the files of the old one away.
 */
const LOADED_AFTER = 3000;
/** How long, in ms, to wait before loading is tried again. */
const RETRY_DELAY = 3000;

/**
 * A component whose code is loaded when it is first needed, or some time after the start. Loading is repeated until it
 * succeeds, and nothing is shown meanwhile. For screens use `lazyScreen`.
 */
export function lateComponent<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  return function Late({ isNeeded = true, ...props }: Props & { isNeeded?: boolean }) {
    const [Content, setContent] = useState<ComponentType<Props>>();
    const hasStarted = useTrueAfter(LOADED_AFTER);
    const isMissing = (isNeeded || hasStarted) && !Content;

    useEffect(() => {
      if (!isMissing) return undefined;
      let timer: ReturnType<typeof setTimeout>;
      const attempt = () =>
        void load().then(
          loaded => setContent(() => loaded),
          () => {
            timer = setTimeout(attempt, RETRY_DELAY);
          },
        );
      attempt();
      return () => clearTimeout(timer);
    }, [isMissing]);

    return Content ? <Content {...(props as unknown as Props)} /> : null;
  };
}
