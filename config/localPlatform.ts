/**
 * Where the local platform (`sandbox/`) answers, as paths under the origin that also serves the app.
 * The app's settings default to these; the sandbox registers its routes under them.
 */
export const LOCAL_PATHS = {
  /** The commerce platform's REST API and its content media. */
  platform: '/platform',
  /** The shop's web site. Payment pages close on any address that begins with it. */
  shopWeb: '/shop-web',
  /** The hosted card form. */
  cardPage: '/pay/card',
  /** Pages of the payment providers that a charge redirects to. */
  paymentProvider: '/pay/provider',
  /** Replaces the system's app settings in a browser. */
  phoneSettings: '/phone-settings',
  /** The public IP echo service. */
  ipEcho: '/services/ip',
  featureFlags: '/services/flags',
  personalisation: '/services/personalisation',
  marketing: '/services/marketing',
  tracking: '/services/tracking',
  places: '/services/places',
  push: '/services/push',
  deepLinks: '/services/links',
  /** The site that hosts films of others. */
  videoSite: '/services/videos',
  /** The control surface: scenarios, rules, recorded calls, events for the running app. */
  control: '/sandbox',
} as const;

/** Below `platform`: tags an order with the shopper's tracking id. */
export const ORDER_TAGS_PATH = '/checkout/v1/ordertags';

/** Below `platform`: receives tracked events. */
export const TRACKINGS_PATH = '/marketing/v1/trackings';

/** The environment whose content entries the local platform serves. */
export const LOCAL_ENVIRONMENT_CODE = 'local';
