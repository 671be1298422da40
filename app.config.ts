import type { ExpoConfig } from 'expo/config';

import { privacyManifest } from './config/privacyManifest.ts';
import { readSettings } from './config/settings.ts';

const settings = readSettings(process.env);

/** The oldest iOS that the app runs on. */
const IOS_VERSION = '16.4';

/** Icons of the home-screen quick actions, under the names that the app gives them. */
const QUICK_ACTIONS = ['bag', 'shop', 'account', 'search'];
const quickActionIcons = <Files>(platform: 'ios' | 'android', filesOf: (path: string) => Files) =>
  Object.fromEntries(
    QUICK_ACTIONS.map(name => [
      `quick_action_${name}`,
      filesOf(`./src/assets/app/quickActions/${platform}/${name}`),
    ]),
  );

/** The Chinese texts of the system's permission dialogs. The English ones are below. */
const CHINESE_PERMISSION_TEXTS = {
  NSLocationWhenInUseUsageDescription: 'Mirelka会为您显示附近的热门商品和库存。',
  NSLocationAlwaysAndWhenInUseUsageDescription: 'Mirelka会告诉您附近的新品发售和优惠活动。',
  NSUserTrackingUsageDescription: 'Mirelka会据此为您推荐合适的球鞋和优惠。',
  NSFaceIDUsageDescription: 'Mirelka使用面容ID保护您的帐户。',
  NSPhotoLibraryUsageDescription: 'Mirelka会使用您选择的照片。',
};

const config: ExpoConfig = {
  name: 'Mirelka',
  slug: 'mirelka',
  version: settings.APP_VERSION,
  scheme: 'mirelka',
  orientation: 'portrait',
  icon: './src/assets/app/icon.png',
  platforms: ['ios', 'android', 'web'],
  web: { bundler: 'metro', output: 'single' },
  /** Keeps code that only lazily loaded chunks share out of the main bundle. */
  experiments: { chunking: { mode: 'granular' }, reactCompiler: true },
  runtimeVersion: { policy: 'appVersion' },
  extra: { releaseDescription: settings.RELEASE_DESCRIPTION },
  updates: { url: settings.UPDATES_URL, checkAutomatically: 'NEVER' },
  locales: { 'zh-Hans': { ios: CHINESE_PERMISSION_TEXTS } },

  ios: {
    bundleIdentifier: settings.BUNDLE_IDENTIFIER,
    buildNumber: settings.BUILD_NUMBER,
    appleTeamId: settings.APPLE_TEAM_ID,
    googleServicesFile: settings.IOS_GOOGLE_SERVICES_FILE,
    associatedDomains: [`applinks:${settings.BRANCH_DOMAIN}`],
    entitlements: { 'com.apple.developer.in-app-payments': [settings.APPLE_PAY_MERCHANT_ID] },
    infoPlist: {
      CFBundleAllowMixedLocalizations: true,
      NSLocationWhenInUseUsageDescription: 'Mirelka shows what is popular and available near you.',
      NSLocationAlwaysAndWhenInUseUsageDescription: 'Mirelka tells you of releases and offers near you.',
      NSUserTrackingUsageDescription: 'Mirelka uses this to show you the sneakers and offers that fit you.',
      // Never shown, but the store requires them because packages could use Face ID and photos.
      NSFaceIDUsageDescription: 'Mirelka uses Face ID to keep your account to yourself.',
      NSPhotoLibraryUsageDescription: 'Mirelka uses the photos that you choose.',
    },
    config: { usesNonExemptEncryption: settings.USES_NON_EXEMPT_ENCRYPTION === 'true' },
    privacyManifests: privacyManifest,
  },

  android: {
    package: settings.GOOGLE_PLAYSTORE_PACKAGE_NAME,
    versionCode: Number(settings.BUILD_NUMBER),
    googleServicesFile: settings.ANDROID_GOOGLE_SERVICES_FILE,
    /** No backup, because the stored state contains the login and can be decrypted only on the same phone. */
    allowBackup: false,
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: [{ scheme: 'https', host: settings.BRANCH_DOMAIN }],
      },
    ],
    adaptiveIcon: {
      foregroundImage: './src/assets/app/adaptiveForeground.png',
      backgroundImage: './src/assets/app/adaptiveBackground.png',
      monochromeImage: './src/assets/app/adaptiveMonochrome.png',
    },
    permissions: ['ACCESS_COARSE_LOCATION', 'POST_NOTIFICATIONS'],
    /** Permissions that Expo's template and packages request, but the app doesn't use. */
    blockedPermissions: [
      'READ_EXTERNAL_STORAGE',
      'WRITE_EXTERNAL_STORAGE',
      'SYSTEM_ALERT_WINDOW',
      'USE_BIOMETRIC',
      'USE_FINGERPRINT',
      'DOWNLOAD_WITHOUT_NOTIFICATION',
    ],
  },

  plugins: [
    './config/plugins/withOptionalTeam.js',
    [
      'onesignal-expo-plugin',
      {
        mode: process.env.NODE_ENV === 'production' ? 'production' : 'development',
        iPhoneDeploymentTarget: IOS_VERSION,
      },
    ],
    ['./config/plugins/withBugsnag.js', settings.BUGSNAG_API_KEY],
    './config/plugins/withBuildConfig.js',
    './config/plugins/withLightTheme.js',
    './config/plugins/withoutBackup.js',
    './config/plugins/withQuickActionAtStart.js',
    [
      '@config-plugins/react-native-branch',
      {
        apiKey: settings.BRANCH_KEY,
        iosAppDomain: settings.BRANCH_DOMAIN,
        iosUniversalLinkDomains: [settings.BRANCH_DOMAIN],
      },
    ],
    './config/plugins/withFirebaseStart.js',
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    '@react-native-firebase/perf',
    [
      'expo-build-properties',
      {
        ios: {
          deploymentTarget: IOS_VERSION,
          useFrameworks: 'static',
          forceStaticLinking: ['RNFBApp', 'RNFBAnalytics', 'RNFBPerf'],
        },
        /** The local platform speaks plain HTTP. */
        android: { usesCleartextTraffic: process.env.LOCAL_PLATFORM === '1' },
      },
    ],
    [
      'react-native-permissions',
      { iosPermissions: ['AppTrackingTransparency', 'LocationAlways', 'LocationWhenInUse', 'Notifications'] },
    ],
    [
      'expo-quick-actions',
      {
        iosIcons: quickActionIcons('ios', path => ({
          '1x': `${path}.png`,
          '2x': `${path}@2x.png`,
          '3x': `${path}@3x.png`,
        })),
        androidIcons: quickActionIcons('android', path => `${path}.png`),
      },
    ],
    [
      'expo-splash-screen',
      {
        backgroundColor: '#ffffff',
        ios: { image: './src/assets/icons/bootsplash_logo@3x.png', imageWidth: 238 },
        android: { image: './src/assets/app/splashEmblem.png', imageWidth: 128 },
      },
    ],
    'expo-font',
    // Without the list iOS holds Chinese, which alone has texts in a file of its own, for the app's only language.
    ['expo-localization', { supportedLocales: { ios: ['en', 'zh-Hans'] } }],
  ],
};

export default config;
