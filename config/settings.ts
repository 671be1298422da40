import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

import appPackage from '../package.json' with { type: 'json' };
import { LOCAL_ENVIRONMENT_CODE, LOCAL_PATHS } from './localPlatform.ts';

type Setting = { local: string; form?: RegExp; isOptional?: boolean };

/**
 * Every setting that a build takes from the environment, under the variable's name. `local` is its value
 * for the local platform; a path stands for an address on the origin that serves the app. `form` rejects wrong values.
 */
const SETTINGS = {
  /** The commerce platform's API, also the root of content pictures and videos. */
  BASE_URL: { local: LOCAL_PATHS.platform },
  /** The shop's web site. */
  BASE_DOTCOM_URL: { local: LOCAL_PATHS.shopWeb },
  /** Chooses the content entries of this environment. */
  OVC_ENVIRONMENT_CODE: { local: LOCAL_ENVIRONMENT_CODE },
  X_FORWARDED_HOST: { local: 'localhost' },
  /** Sent as "x-api-key" with token requests. */
  OVC_API_KEY: { local: '00000000-0000-4000-8000-000000000000' },
  /** The page that takes the shopper's card. Its parameters follow as the query. */
  PAYMENT_GATEWAY_URL: { local: LOCAL_PATHS.cardPage },
  /** Answers a GET with the caller's public address as plain text. */
  IP_ECHO_URL: { local: LOCAL_PATHS.ipEcho },

  SUPPORT_EMAIL: { local: 'support@mirelka.example' },
  SUPPORT_PHONE: { local: '+1 555 0100' },
  /** The shop's profile there. */
  INSTAGRAM_URL: { local: `${LOCAL_PATHS.shopWeb}/en-us/instagram` },
  /** The page on which a shopper asks for an account to be deleted. */
  PRIVACY_REQUEST_URL: { local: `${LOCAL_PATHS.shopWeb}/data-privacy` },

  /** Stores take a build only with a higher number than all before it. */
  BUILD_NUMBER: { local: '1', form: /^[1-9]\d*$/ },
  BUNDLE_IDENTIFIER: { local: 'com.mirelka.shop.local' },
  APPLE_APP_IDENTIFIER: { local: '0000000000' },
  /** Signs the iOS app. Without it Xcode asks for the team. */
  APPLE_TEAM_ID: { local: '' },
  /** Apple asks at each upload whether the app encrypts more than the law exempts. HTTPS alone is exempt. */
  USES_NON_EXEMPT_ENCRYPTION: { local: 'false', form: /^(true|false)$/ },
  GOOGLE_PLAYSTORE_PACKAGE_NAME: { local: 'com.mirelka.shop.local' },

  /** The Bugsnag project's key. */
  BUGSNAG_API_KEY: { local: '00000000000000000000000000000000' },
  BRANCH_KEY: { local: 'key_test_local' },
  /** The domain of the shop's short links. */
  BRANCH_DOMAIN: { local: 'links.mirelka.example' },
  /** Google's service files of the app, as paths from the project's root. */
  ANDROID_GOOGLE_SERVICES_FILE: { local: 'config/local/google-services.json' },
  IOS_GOOGLE_SERVICES_FILE: { local: 'config/local/GoogleService-Info.plist' },
  APPLE_PAY_MERCHANT_ID: { local: 'merchant.com.mirelka.shop.local' },
  /** Where the app's code updates are published. */
  UPDATES_URL: { local: 'http://localhost:8081/updates' },
  /** Offers a code update to shoppers. "mandatory" in it makes the update one that can't be put off. */
  RELEASE_DESCRIPTION: { local: '', isOptional: true },

  ONESIGNAL_APP_ID: { local: '00000000-0000-4000-8000-000000000001' },
  /** Google's address look-up: https://places.googleapis.com */
  GOOGLE_PLACES_URL: { local: LOCAL_PATHS.places },
  IOS_GOOGLE_GEOCODING_KEY: { local: 'local' },
  ANDROID_GOOGLE_GEOCODING_KEY: { local: 'local' },
  ROLLOUT_KEY: { local: '000000000000000000000000' },
  /** Answers a GET with the values of the remote flags. */
  ROLLOUT_URL: { local: LOCAL_PATHS.featureFlags },
  DYNAMIC_YIELD_KEY: { local: 'local' },
  /** The personalisation service answers at one host and listens at another. */
  DYNAMIC_YIELD_SERVE_URL: { local: LOCAL_PATHS.personalisation },
  DYNAMIC_YIELD_COLLECT_URL: { local: LOCAL_PATHS.personalisation },
  /** The e-mail marketing service. */
  BLUECORE_URL: { local: LOCAL_PATHS.marketing },
  /** The shop as the fraud prevention service knows it. */
  RISKIFIED_SHOP_DOMAIN: { local: 'localhost' },
} as const satisfies Record<string, Setting>;

type SettingName = keyof typeof SETTINGS;
export type Settings = Record<SettingName, string> & { APP_VERSION: string };

type Environment = Record<string, string | undefined>;

/** Release builds use real services and need all settings. Other builds use the local values of missing ones. */
const isReleaseBuild = (env: Environment) => env.NODE_ENV === 'production' && env.LOCAL_PLATFORM !== '1';

export function readSettings(env: Environment): Settings {
  const names = Object.keys(SETTINGS) as SettingName[];
  const missing = names.filter(name => !env[name] && !(SETTINGS[name] as Setting).isOptional);
  if (isReleaseBuild(env) && missing.length > 0) {
    throw new Error(
      `This release build lacks the settings ${missing.join(', ')}. ` +
        'Set them in .env.production.local or in the environment. LOCAL_PLATFORM=1 builds for the local platform.',
    );
  }
  const given = names.map(name => [name, env[name] || SETTINGS[name].local] as const);
  const wrong = given.filter(([name, value]) => (SETTINGS[name] as Setting).form?.test(value) === false);
  if (wrong.length > 0) {
    throw new Error(
      `These settings have a wrong value: ${wrong.map(setting => setting.join('=')).join(', ')}. ` +
        'config/settings.ts shows their form.',
    );
  }
  return { ...(Object.fromEntries(given) as Record<SettingName, string>), APP_VERSION: appPackage.version };
}

/**
 * Writes the settings to a file that the app's code imports, so that Metro rebuilds the bundle when a setting changes.
 */
export function writeSettings(file: string, env: Environment = process.env): void {
  const text = `${JSON.stringify(readSettings(env), null, 2)}\n`;
  if (readIfExists(file) === text) return;
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, text);
}

function readIfExists(file: string): string | undefined {
  try {
    return readFileSync(file, 'utf8');
  } catch {
    return undefined;
  }
}
