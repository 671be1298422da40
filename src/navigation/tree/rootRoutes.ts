import type { RootStackTable } from '../createRouteStack';
import { HomeTabLogo } from '../header/HomeTabLogo';
import { defaultHeaderLeft } from '../header/NavLeft';
import { defaultHeaderRight } from '../header/NavRight';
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

const renderNothing = () => null;

/** All routes of the main stack. */
export const rootRoutes: RootStackTable<RootStackParams> = {
  HomeTabs: {
    screen: HomeTabs,
    // One header for all tabs: going from one to the other leaves it as it is.
    options: () => ({
      animation: 'none',
      gestureEnabled: false,
      headerLeft: defaultHeaderLeft ?? renderNothing,
      headerRight: defaultHeaderRight,
      headerTitle: HomeTabLogo,
    }),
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
