import { logEventWithParams } from '@/analytics/events';
import { localeModule } from '@/platform/locale';
import { restartApp } from '@/platform/restart';

import { getCatalogRegion, getLanguage } from './locale';
import type { AppLanguage, LocaleRegions } from './locale';
import * as textIndex from './texts';

/**
 * Stores the language and region, and restarts the app. Returns false if they can't be stored, and then doesn't
 * restart.
 */
export async function setAppRegionAndLanguage(choice: {
  localeRegion: LocaleRegions;
  languageCode: AppLanguage;
}): Promise<boolean> {
  const { localeRegion, languageCode } = choice;
  logEventWithParams('confirmLanguageChange', { oldLanguage: getLanguage(), newLanguage: languageCode });
  logEventWithParams('confirmRegionChange', { oldRegion: getCatalogRegion(), newRegion: localeRegion });
  try {
    await localeModule.setAppLanguage(languageCode);
    await localeModule.setAppRegion(localeRegion);
  } catch {
    await localeModule.setAppLanguage(getLanguage()).catch(() => undefined);
    return false;
  }
  switchTexts(languageCode);
  await restartApp();
  return true;
}

function switchTexts(language: AppLanguage): void {
  for (const member of Object.values(textIndex)) {
    if ('setLanguage' in member) member.setLanguage(language);
  }
}
