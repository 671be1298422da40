import { useEffect, useState } from 'react';

import { endExpiryNotice, useIsExpiryNoticeDue } from './loginExpiry';
import type { LoginExpiredNotice } from './LoginExpiredNotice';

/** Until the next attempt to load the notice. */
const PAUSE = 3000;

/**
 * Tells the shopper, over whatever screen is shown, that the stored login no longer works. Few ever see it, so the
 * notice itself is loaded when it is needed.
 */
export function LoginExpiredModal() {
  const isVisible = useIsExpiryNoticeDue();
  const [Notice, setNotice] = useState<typeof LoginExpiredNotice>();
  const isMissing = isVisible && !Notice;

  useEffect(() => {
    if (!isMissing) return undefined;
    let timer: ReturnType<typeof setTimeout>;
    const load = () =>
      void import('./LoginExpiredNotice').then(
        loaded => setNotice(() => loaded.LoginExpiredNotice),
        () => {
          timer = setTimeout(load, PAUSE);
        },
      );
    load();
    return () => clearTimeout(timer);
  }, [isMissing]);

  return Notice ? <Notice onRequestClose={endExpiryNotice} visible={isVisible} /> : null;
}
