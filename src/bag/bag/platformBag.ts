import { getBagId } from '@/session/slices/profile';

import { createPlatformRecord } from '../createPlatformRecord';
import { fetchBagDetails } from './requests';

export const platformBag = createPlatformRecord({
  name: 'fetch-bag',
  getId: getBagId,
  fetch: fetchBagDetails,
});
