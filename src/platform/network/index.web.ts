import type { Network } from './types';

export const network: Network = {
  isReachable: async () => navigator.onLine,
  onChange(listener) {
    const report = () => listener(navigator.onLine);
    const events = ['online', 'offline'];
    events.forEach(event => window.addEventListener(event, report));
    report();
    return () => events.forEach(event => window.removeEventListener(event, report));
  },
};
