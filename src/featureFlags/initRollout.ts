import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { getCatalogRegion, getLanguage } from '@/localization/locale';
import { ENABLE_ROLLOUT } from '@/platform/build';
import { deviceInfo, IOS } from '@/platform/device';
import { flagService } from '@/platform/featureFlags';
import { settings } from '@/platform/settings';
import { withTimeLimit } from '@/utils/withTimeLimit';

import {
  featureFlags,
  logInitialFeatureFlagValuesAfterSetup,
  logInitialStringFlagValuesAfterSetup,
  stringFlags,
} from './flags';

/** The app doesn't open before this is over. */
const LONGEST_WAIT = 5000;

/** What the service may choose a shopper's flags by. */
export const setRolloutProperty = flagService.setCustomStringProperty;

function setUpFlags(email: string) {
  flagService.register('featureFlags', featureFlags);
  flagService.register('stringFlags', stringFlags);

  setRolloutProperty('region', getCatalogRegion());
  setRolloutProperty('language', getLanguage());
  setRolloutProperty('platform', IOS ? 'iOS' : 'Android');
  setRolloutProperty('email', email);

  return flagService.setUp({
    apiKey: settings.ROLLOUT_KEY,
    version: deviceInfo.version,
    onConfigurationFetched() {
      logInitialFeatureFlagValuesAfterSetup();
      logInitialStringFlagValuesAfterSetup();
    },
  });
}

/**
 * Sets up the remote flags for the shopper with this e-mail, "" for a guest. Completes with false when they are
 * not to be had soon; what comes later still counts.
 */
export async function initRollout(email: string): Promise<boolean | undefined> {
  if (!ENABLE_ROLLOUT) return undefined;

  const setUp = async () => {
    try {
      await setUpFlags(email);
      return true;
    } catch (error) {
      bugsnagHandleError({ error, customMessage: 'initRollout' });
      return false;
    }
  };
  return withTimeLimit(setUp(), LONGEST_WAIT, () => false);
}
