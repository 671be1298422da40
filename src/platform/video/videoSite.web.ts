import { settings } from '@/platform/settings';
import { localOrigin } from '@/platform/settings/localOrigin';

import { LOCAL_PATHS } from '../../../config/localPlatform';

/** The local platform also simulates the video site. */
export const getVideoSite = () =>
  settings.BASE_URL === localOrigin() + LOCAL_PATHS.platform
    ? localOrigin() + LOCAL_PATHS.videoSite
    : 'https://www.youtube.com';
