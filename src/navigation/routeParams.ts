import type { HomeTabParams } from './tree/homeTabRoutes';
import type { AccountRoutes } from './tree/routes/account';
import type { BagRoutes } from './tree/routes/bag';
import type { BrowseRoutes } from './tree/routes/browse';
import type { CatalogRoutes } from './tree/routes/catalog';
import type { CheckoutRoutes } from './tree/routes/checkout';
import type { LoyaltyRoutes } from './tree/routes/loyalty';
import type { OnboardingRoutes } from './tree/routes/onboarding';
import type { StorefrontRoutes } from './tree/routes/storefront';
import type { WebViewRoutes } from './tree/routes/webView';

/** The routes of the main stack, by name, with the parameters that each is opened with. */
export type RootStackParams = { HomeTabs: undefined } & OnboardingRoutes &
  CatalogRoutes &
  BrowseRoutes &
  StorefrontRoutes &
  BagRoutes &
  CheckoutRoutes &
  AccountRoutes &
  LoyaltyRoutes &
  WebViewRoutes;

export type { HomeTabParams };

/** The stack above the main stack, for pages that cover everything. */
export type MainParams = { RootStack: undefined; LoyaltyWelcomeScreen: undefined };

/** The parameters of a navigation call after the route's name. */
export type ParamsArgument<Params> = undefined extends Params ? [params?: Params] : [params: Params];

/** A route of the main stack with its parameters. */
export type RouteTarget = {
  [Name in keyof RootStackParams]: { name: Name; params: RootStackParams[Name] };
}[keyof RootStackParams];
