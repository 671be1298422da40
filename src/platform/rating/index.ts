import { Linking } from 'react-native';

import { IOS } from '@/platform/device';
import { settings } from '@/platform/settings';

import type { OpenStoreRating } from './types';

const storePage = () =>
  IOS
    ? `itms-apps://apps.apple.com/app/id${settings.APPLE_APP_IDENTIFIER}?action=write-review`
    : `market://details?id=${settings.GOOGLE_PLAYSTORE_PACKAGE_NAME}`;

async function rateInApp(): Promise<boolean> {
  const { isAvailableAsync, requestReview } = await import('expo-store-review');
  if (!(await isAvailableAsync())) return false;
  await requestReview();
  return true;
}

const openStorePage = () =>
  Linking.openURL(storePage()).then(
    () => true,
    () => false,
  );

export const openStoreRating: OpenStoreRating = async ({ preferInApp }) =>
  (preferInApp && (await rateInApp().catch(() => false))) || openStorePage();
