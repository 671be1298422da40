import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { getCatalogRegion } from '@/localization/locale';
import { accountScreenHeadingTexts } from '@/localization/texts/accountScreenHeadingTexts';
import { accountScreenRowTexts } from '@/localization/texts/accountScreenRowTexts';
import type { AccountRowItem } from '@/localization/texts/accountScreenRowTexts';

export type AccountScreenSection = { title?: string; rows: AccountRowItem[] };

function isForShopper({ iconKey }: AccountRowItem, isRegistered: boolean): boolean {
  if (iconKey === 'seller') return getCatalogRegion() === 'US';
  if (iconKey === 'track') return !isRegistered;
  if (iconKey === 'feedback' || iconKey === 'orders') return isRegistered;
  return true;
}

/** What the account tab lists, from top to bottom. A section without rows isn't shown. */
export function getAccountScreenSections(isRegistered: boolean): AccountScreenSection[] {
  const rows = accountScreenRowTexts;
  const titles = accountScreenHeadingTexts;
  const loyaltyRow: AccountRowItem = {
    label: rows.loyaltyProgram,
    screen: { name: 'LoyaltyLandingScreen' },
  };
  return [
    { rows: [{ label: isRegistered ? rows.userInfo : rows.login }] },
    {
      title: isRegistered ? titles.account : titles.orders,
      rows: Object.values(rows.your_account_web_views).filter(row => isForShopper(row, isRegistered)),
    },
    {
      title: titles.loyaltyProgram,
      rows: getIsFeatureFlagEnabled('enableLoyaltyProgram') ? [loyaltyRow] : [],
    },
    { title: titles.ourPromise, rows: Object.values(rows.our_promise_web_views) },
    { title: titles.region, rows: [{ label: rows.region, screen: { name: 'LocaleSelectionScreen' } }] },
  ];
}
