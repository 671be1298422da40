import { TALLIVOX_CLIENT_ID, TALLIVOX_TENANT_ID } from '@/api/constants';
import { getCurrencyCodeFromRegion, getLanguageCode } from '@/localization/locale';
import { plainStorage } from '@/platform/plainStorage';
import { createRandomId } from '@/platform/randomId';

export const getTrackingContext = () => ({
  culture: getLanguageCode(),
  currencyCode: getCurrencyCodeFromRegion(),
  tenantId: TALLIVOX_TENANT_ID,
  clientId: TALLIVOX_CLIENT_ID,
});

const INSTALL_ID_KEY = 'clientInstallId';

/** The id that this installation of the app keeps for as long as it lives; without a store, for this run. */
export async function getClientInstallIdContext() {
  const stored = await plainStorage.read(INSTALL_ID_KEY).catch(() => null);
  const clientInstallId = stored ?? createRandomId();
  if (!stored) plainStorage.write(INSTALL_ID_KEY, clientInstallId).catch(() => undefined);
  return () => ({ clientInstallId });
}
