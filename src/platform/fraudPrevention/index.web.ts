import { record } from '@/platform/recorder';

import type { FraudPrevention } from './types';

export const fraudPrevention: FraudPrevention = {
  start: (shopName, sessionId) => record('riskified', 'start', { shopName, sessionId }),
  logRequest: url => record('riskified', 'logRequest', { url }),
};
