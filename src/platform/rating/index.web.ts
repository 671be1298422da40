import { record } from '@/platform/recorder';
import { settings } from '@/platform/settings';

import type { OpenStoreRating } from './types';

/** Opens the app's page in the store in a new tab. */
export const openStoreRating: OpenStoreRating = async ({ preferInApp }) => {
  record('storeRating', 'open', { preferInApp });
  const page = `https://play.google.com/store/apps/details?id=${settings.GOOGLE_PLAYSTORE_PACKAGE_NAME}`;
  window.open(page, '_blank', 'noopener');
  return true;
};
