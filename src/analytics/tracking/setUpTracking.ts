import { IOS } from '@/platform/device';
import { plainStorage } from '@/platform/plainStorage';

import { platformAnalytics } from '../platformAnalytics';
import { getClientInstallIdContext, getTrackingContext } from './contexts';

/** Written once and for ever: on iOS the fraud prevention service joins in one launch only. */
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

/** One at a time, and not again once it has succeeded. A failure leaves the next run to try once more. */
function connectOnce(isRiskifiedEnabled: boolean) {
  if (platformAnalytics.isReady) return;
  connecting ??= connect(isRiskifiedEnabled)
    .catch(() => undefined)
    .finally(() => (connecting = undefined));
}

type Shopper = { id?: number };

/** Brings tracking up, and up to date with the shopper. Nobody waits for it. */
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
