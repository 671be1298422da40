import type { FraudPrevention } from './types';

/**
 * Not connected on phones: the vendor gives its libraries to customers only. Call them here when they are available.
 */
export const fraudPrevention: FraudPrevention = {
  start: () => undefined,
  logRequest: () => undefined,
};
