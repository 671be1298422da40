import { useEffect, useState } from 'react';
import type { PropsWithChildren } from 'react';

import { whenIdle } from '@/navigation/tree/whenIdle';

/** Mounts what nobody waits for, once the first screen has been drawn. */
export function AfterFirstScreen({ children }: PropsWithChildren) {
  const [isDrawn, setIsDrawn] = useState(false);
  useEffect(() => {
    let isMounted = true;
    void whenIdle().then(() => isMounted && setIsDrawn(true));
    return () => {
      isMounted = false;
    };
  }, []);
  return isDrawn ? children : null;
}
