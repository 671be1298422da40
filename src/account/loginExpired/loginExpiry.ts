import { useSyncExternalStore } from 'react';

import { Bugsnag } from '@/analytics/crashReports/Bugsnag';
import { getIsLoginExpired } from '@/session/slices/auth';
import type { AppStore } from '@/store/getStore';

let isNoticeDue = false;
const listeners = new Set<() => void>();

function setIsNoticeDue(isDue: boolean): void {
  isNoticeDue = isDue;
  listeners.forEach(tell => tell());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * Remembers an expired login until the shopper has seen the notice. The flag in the store can't be used for that: the
 * logout that follows resets it at once, and during the start no screen is mounted yet to see it.
 */
export function watchLoginExpiry(store: AppStore): () => void {
  let wasExpired = false;
  return store.subscribe(() => {
    const isExpired = getIsLoginExpired(store.getState().auth);
    if (isExpired && !wasExpired) {
      Bugsnag.leaveBreadcrumb('LoginExpiredModal set to visible');
      setIsNoticeDue(true);
    }
    wasExpired = isExpired;
  });
}

export const useIsExpiryNoticeDue = () => useSyncExternalStore(subscribe, () => isNoticeDue);

export const endExpiryNotice = () => setIsNoticeDue(false);
