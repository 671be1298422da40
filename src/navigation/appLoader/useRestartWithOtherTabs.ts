import { useEffect } from 'react';

import { doClearProductStore } from '@/catalog/products/slice';
import { getCatalogRegion, getLanguage } from '@/localization/locale';
import { localeModule } from '@/platform/locale';
import { restartApp } from '@/platform/restart';
import { getStore, untilStateIsKept } from '@/store/getStore';

import { untilPaid } from '../payingShopper';

async function restartInNewLocale(): Promise<void> {
  await untilPaid();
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
