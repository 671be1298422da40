import type { Network, Reachability } from '@/platform/network/types';

let listeners: ((isReachable: Reachability) => void)[] = [];

/** A test takes the network away with `report` and gives it back. */
export const networkReports = {
  last: true as Reachability,
  report(isReachable: Reachability) {
    networkReports.last = isReachable;
    listeners.forEach(listener => listener(isReachable));
  },
};

export const network: Network = {
  isReachable: async () => networkReports.last,
  onChange(listener) {
    listeners.push(listener);
    listener(networkReports.last);
    return () => (listeners = listeners.filter(other => other !== listener));
  },
};
