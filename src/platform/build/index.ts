import { Platform } from 'react-native';

import { deviceInfo, IOS } from '@/platform/device';

/** False in release builds. */
export const DEV = __DEV__;

/** Internal builds are recognised by the first part of their version, or by their bundle identifier. */
const firstVersionPart = deviceInfo.version.split('.')[0];
export const IS_DEV = firstVersionPart === '100';
export const IS_STAGING = deviceInfo.bundleId.includes('stag');
export const IS_PROD_INTERNAL = firstVersionPart === '1';
export const IS_INTERNAL_NON_PROD_BUILD = IS_DEV || IS_STAGING;
export const IS_INTERNAL_BUILD = IS_INTERNAL_NON_PROD_BUILD || IS_PROD_INTERNAL;

/**
 * The next two are off in development builds, except in a browser, where the local platform stands in for their
 * services.
 */
const IS_BROWSER = Platform.OS === 'web';
/** Remote flags. */
export const ENABLE_ROLLOUT = !DEV || IS_BROWSER;
export const ENABLE_OTA_UPDATES = !DEV || IS_BROWSER;
/** For debugging: deletes the stored state and tokens at every start. */
export const PURGE = false;
/** Where this is off, only layout animations that are asked for with force run. */
export const ENABLE_LAYOUT_ANIM = IOS;
export const ENABLE_FIREBASE_CONSOLE_LOGGING = false;
export const ENABLE_DID_YOU_MEAN = false;
/** Starts the story browser instead of the app; the bundle then holds one of the two. */
export const LOAD_STORIES = process.env.EXPO_PUBLIC_LOAD_STORIES === '1';
/** Category listings get their child categories as tabs. */
export const ENABLE_MULTI_CAT_PLPS = false;
export const ENABLE_NEWSLETTER_SIGNUP = IS_INTERNAL_BUILD;
