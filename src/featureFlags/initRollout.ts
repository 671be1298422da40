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

/** How long, in ms, the start of the app may wait for the flags. */
const LONGEST_WAIT = 5000;

/** Sets a property by which the service chooses the flags of a shopper. */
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
 * Sets up the remote flags for the shopper with this e-mail, "" for a guest. Resolves with false if they don't arrive
 * in time. Flags that arrive later are still applied.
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
