import type { RootStackTable } from '../createRouteStack';
import type { RootStackParams } from '../routeParams';
import { accountRoutes } from './routes/account';
import { bagRoutes } from './routes/bag';
import { browseRoutes } from './routes/browse';
import { catalogRoutes } from './routes/catalog';
import { checkoutRoutes } from './routes/checkout';
import { loyaltyRoutes } from './routes/loyalty';
import { onboardingRoutes } from './routes/onboarding';
import { storefrontRoutes } from './routes/storefront';
import { webViewRoutes } from './routes/webView';
import { HomeTabs } from './HomeTabs';

/** All routes of the main stack. */
export const rootRoutes: RootStackTable<RootStackParams> = {
  HomeTabs: {
    screen: HomeTabs,
    options: () => ({ animation: 'none', gestureEnabled: false, headerLeft: () => null, title: '' }),
  },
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
