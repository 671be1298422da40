import { useEffect } from 'react';

import { doClearProductStore } from '@/catalog/products/slice';
import { getCatalogRegion, getLanguage } from '@/localization/locale';
import { localeModule } from '@/platform/locale';
import { restartApp } from '@/platform/restart';
import { getStore, untilStateIsKept } from '@/store/getStore';
import { pause } from '@/utils/pause';

import { getCurrentRouteName } from '../rootNavigation';
import { isNavDisabled } from '../useDisableNav';

const CONFIRMATIONS = ['OrderConfirmationScreen', 'NewOrderConfirmationScreen'];
const CHECK_INTERVAL = 100;

/** A payment is running, or the shopper is reading its confirmation. */
const isPaying = () => isNavDisabled() || CONFIRMATIONS.includes(getCurrentRouteName());

async function restartInNewLocale(): Promise<void> {
  while (isPaying()) await pause(CHECK_INTERVAL);
  // They have the prices of the old region.
  getStore().dispatch(doClearProductStore());
  await untilStateIsKept();
  await restartApp();
}

/**
 * Restarts this browser tab when the language or region has changed in another one. All tabs share the bag, and this
 * one would fetch it with the prices of the old region.
 */
export function useRestartWithOtherTabs() {
  useEffect(
    () =>
      localeModule.onStoredElsewhere(choice => {
        if (choice !== getLanguage() && choice !== getCatalogRegion()) void restartInNewLocale();
      }),
    [],
  );
}
