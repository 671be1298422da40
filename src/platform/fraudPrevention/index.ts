import type { FraudPrevention } from './types';

/** The vendor hands its phone libraries to its customers only. A build that has them calls them here. */
export const fraudPrevention: FraudPrevention = {
  start: () => undefined,
  logRequest: () => undefined,
};
