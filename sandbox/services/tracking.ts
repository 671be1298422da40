import { LOCAL_PATHS, TRACKINGS_PATH } from '../../config/localPlatform.ts';
import type { Router } from '../router.ts';

/** Services that only listen. What they were told stands in the log of requests. */
export const registerTracking = (root: Router): void => {
  const accept = () => ({ success: true });
  root.post(`${LOCAL_PATHS.tracking}/*`, accept);
  root.post(`${LOCAL_PATHS.platform}${TRACKINGS_PATH}`, accept);
  root.post(`${LOCAL_PATHS.marketing}/api/track/mobile/v1`, accept);
};
