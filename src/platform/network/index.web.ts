import type { Network } from './types';

const TIME_LIMIT = 3000;

/**
 * A browser is "offline" when the machine has no network, also while the shop runs on that machine. So an answer
 * counts more, whatever it says.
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
