import { useEffect, useLayoutEffect, useState } from 'react';
import { useStore } from 'react-redux';

import { Bugsnag } from '@/analytics/crashReports/Bugsnag';
import { getIsLoginExpired } from '@/session/auth/selectors';
import type { RootState } from '@/store/rootState';

import { useIsLoginExpired } from './authReaders';
import type { LoginExpiredNotice } from './LoginExpiredNotice';

/** Until the next attempt to load the notice. */
const PAUSE = 3000;

/**
 * Tells the shopper, over whatever screen is shown, that the stored login no longer works. Few ever see it, so the
 * notice itself is loaded when it is needed.
 */
export function LoginExpiredModal() {
  const [isVisible, setIsVisible] = useState(useIsLoginExpired());
  const [Notice, setNotice] = useState<typeof LoginExpiredNotice>();
  const store = useStore<RootState>();

  // The logout that follows lowers the flag at once: a drawing would miss it, the store's own word doesn't.
  useLayoutEffect(() => {
    const read = () => getIsLoginExpired(store.getState().auth);
    let wasExpired = read();
    return store.subscribe(() => {
      const isExpired = read();
      if (isExpired && !wasExpired) {
        Bugsnag.leaveBreadcrumb('LoginExpiredModal set to visible');
        setIsVisible(true);
      }
      wasExpired = isExpired;
    });
  }, [store]);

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

  return Notice ? <Notice onRequestClose={() => setIsVisible(false)} visible={isVisible} /> : null;
}
