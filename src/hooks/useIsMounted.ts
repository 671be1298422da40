import { useEffect, useRef } from 'react';
import type { RefObject } from 'react';

/** True while the component is shown. Read it after waiting for something. */
export function useIsMounted(): RefObject<boolean> {
  const isMounted = useRef(false);

  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  return isMounted;
}
