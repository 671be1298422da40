import { onlineManager } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

/** Asks again, when the network is back, for what could not be fetched without it. Queries do that by themselves. */
export function useRetryOnline(hasFailed: boolean, retry: () => void): void {
  const askAgain = useEffectEvent((isOnline: boolean) => {
    if (isOnline && hasFailed) retry();
  });
  useEffect(() => onlineManager.subscribe(isOnline => askAgain(isOnline)), []);
}
