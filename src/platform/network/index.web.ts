import type { Network } from './types';

const TIME_LIMIT = 3000;

/**
 * Browsers also report "offline" when the shop runs on the same machine. So a request decides, and any answer counts.
 */
async function isReachable(): Promise<boolean> {
  if (navigator.onLine) return true;
  try {
    await fetch('/', { method: 'HEAD', cache: 'no-store', signal: AbortSignal.timeout(TIME_LIMIT) });
    return true;
  } catch {
    return navigator.onLine;
  }
}

export const network: Network = {
  isReachable,
  onChange(listener) {
    let isListening = true;
    const report = async () => {
      const answer = await isReachable();
      if (isListening) listener(answer);
    };
    const events = ['online', 'offline'];
    events.forEach(event => window.addEventListener(event, report));
    void report();
    return () => {
      isListening = false;
      events.forEach(event => window.removeEventListener(event, report));
    };
  },
};
