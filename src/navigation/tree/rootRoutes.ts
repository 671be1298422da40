import type { RootStackParams } from '../routeParams';
import { accountRoutes } from '../routes/account';
import { bagRoutes } from '../routes/bag';
import { browseRoutes } from '../routes/browse';
import { catalogRoutes } from '../routes/catalog';
import { checkoutRoutes } from '../routes/checkout';
import { loyaltyRoutes } from '../routes/loyalty';
import { onboardingRoutes } from '../routes/onboarding';
import { storefrontRoutes } from '../routes/storefront';
import { webViewRoutes } from '../routes/webView';
import type { RootStackTable } from './routeTable';

/** All routes of the main stack but the home tabs, which the stack adds itself. */
export const rootRoutes: RootStackTable<Exclude<keyof RootStackParams, 'HomeTabs'>> = {
  ...onboardingRoutes,
  ...catalogRoutes,
  ...browseRoutes,
  ...storefrontRoutes,
  ...bagRoutes,
  ...checkoutRoutes,
  ...accountRoutes,
  ...loyaltyRoutes,
  ...webViewRoutes,
};
