import { TALLIVOX_CLIENT_ID, TALLIVOX_TENANT_ID } from '@/api/constants';
import { getCurrencyCodeFromRegion, getLanguageCode } from '@/localization/locale';
import { IOS } from '@/platform/device';
import { plainStorage } from '@/platform/plainStorage';
import { createRandomId } from '@/platform/randomId';

import { platformAnalytics } from '../platformAnalytics';

const getTrackingContext = () => ({
  culture: getLanguageCode(),
  currencyCode: getCurrencyCodeFromRegion(),
  tenantId: TALLIVOX_TENANT_ID,
  clientId: TALLIVOX_CLIENT_ID,
});

const INSTALL_ID_KEY = 'clientInstallId';

/** The permanent id of this installation. Without storage it lasts for this run only. */
async function getClientInstallIdContext() {
  const stored = await plainStorage.read(INSTALL_ID_KEY).catch(() => null);
  const clientInstallId = stored ?? createRandomId();
  if (!stored) plainStorage.write(INSTALL_ID_KEY, clientInstallId).catch(() => undefined);
  return () => ({ clientInstallId });
}

/** Set after the first launch on iOS: the fraud prevention service is connected only in that launch. */
const RISKIFIED_MARKER = 'hasSetupRiskifiedIOS';

async function addRiskified() {
  const isDone = IOS && (await plainStorage.read(RISKIFIED_MARKER)) === 'true';
  if (isDone) return;
  const { Riskified, riskifiedOptions } = await import('./Riskified');
  if (IOS) plainStorage.write(RISKIFIED_MARKER, 'true').catch(() => undefined);
  platformAnalytics.addIntegration('riskified', Riskified, riskifiedOptions);
}

async function connect(isRiskifiedEnabled: boolean) {
  platformAnalytics.setStorage(plainStorage);
  const { Tallivox } = await import('./tallivox/Tallivox');
  platformAnalytics.addIntegration('tallivox', Tallivox);
  if (isRiskifiedEnabled) await addRiskified();
  platformAnalytics.addContext(getTrackingContext);
  platformAnalytics.addContext(await getClientInstallIdContext());
  await platformAnalytics.ready();
}

let connecting: Promise<void> | undefined;

/** Connects the integrations once. After a failure the next call tries again. */
function connectOnce(isRiskifiedEnabled: boolean) {
  if (platformAnalytics.isReady) return;
  connecting ??= connect(isRiskifiedEnabled)
    .catch(() => undefined)
    .finally(() => (connecting = undefined));
}

type Shopper = { id?: number };

/** Starts tracking, and updates its user. Runs in the background. */
export function setUpTracking({
  profile,
  isRiskifiedEnabled,
}: {
  profile?: Shopper;
  isRiskifiedEnabled: boolean;
}) {
  connectOnce(isRiskifiedEnabled);
  platformAnalytics.setUser(profile?.id, profile);
}
