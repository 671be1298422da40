import { performance } from 'node:perf_hooks';
import { clearTimeout, setImmediate, setTimeout } from 'node:timers';

import { ReactNativeBlobUtil } from './files.ts';
import { fail, IOS, launch, origin, WINDOW } from './host.ts';
import { Payments } from './paymentSheet.ts';
import { NativeDOMCxx } from './screen.ts';
import { storageModules } from './storageModules.ts';

type Reply<Value> = (value: Value) => void;

const nothing = async () => null;
const no = (reply: Reply<boolean>) => reply(false);
const constants = (values: object) => ({ getConstants: () => values });

/** A module whose methods do nothing and resolve with null, except those that are given. */
const quiet = (methods: object = {}) =>
  new Proxy(methods, { get: (given, name) => (name in given ? Reflect.get(given, name) : nothing) });

const display = { ...WINDOW, scale: 2, fontScale: 1 };

type Animation = { iterations?: number; toValue?: number };

/** Animations end at once, except endless ones. */
const animations = quiet({
  queueAndExecuteBatchedOperations: undefined,
  getValue: (_node: number, reply: Reply<number>) => reply(0),
  startAnimatingNode(_id: number, _node: number, { iterations, toValue }: Animation, onEnd: Reply<object>) {
    if (iterations !== -1) setImmediate(onEnd, { finished: true, value: toValue });
  },
});

/** What is built into the app beside its code, by the names that the libraries ask for. */
export const nativeModules: Record<string, object> = {
  ...storageModules,

  // React Native
  AccessibilityInfo: quiet({ isReduceMotionEnabled: no }),
  AccessibilityManager: quiet({ getCurrentReduceMotionState: no }),
  AppState: quiet({
    ...constants({ initialAppState: 'active' }),
    getCurrentAppState: (reply: Reply<object>) => reply({ app_state: 'active' }),
  }),
  DeviceInfo: constants({ Dimensions: { window: display, screen: display } }),
  ExceptionsManager: { reportException: ({ message }: { message: string }) => fail(message) },
  ImageLoader: quiet(),
  KeyboardObserver: quiet(),
  LinkingManager: quiet(),
  NativeAnimatedModule: animations,
  NativeAnimatedTurboModule: animations,
  NativeDOMCxx,
  NativeIdleCallbacksCxx: {
    requestIdleCallback: (act: Reply<object>) =>
      setTimeout(act, 1, { didTimeout: false, timeRemaining: () => 50 }),
    cancelIdleCallback: clearTimeout,
  },
  NativeMicrotasksCxx: { queueMicrotask: (act: () => void) => void Promise.resolve().then(act) },
  NativePerformanceCxx: { now: () => performance.now() },
  NativeReactNativeFeatureFlagsCxx: {},
  PlatformConstants: constants({
    reactNativeVersion: { major: 0, minor: 88, patch: 0 },
    ...(IOS ? { osVersion: '18.0', interfaceIdiom: 'phone' } : { Version: 35, Release: '15' }),
  }),
  SourceCode: constants({ scriptURL: `${origin}/index.bundle` }),
  StatusBarManager: quiet(constants({ HEIGHT: 20 })),

  // Services
  BugsnagReactNative: quiet({
    configure: () => ({ apiKey: '0'.repeat(32) }),
    getPayloadInfo: async () => ({}),
    dispatch: async ({ errors }: { errors: unknown }) => fail(`Crash report: ${JSON.stringify(errors)}`),
  }),
  BugsnagReactNativeEmitter: quiet(),
  // Firebase lists the methods of a module first, so that each must be named.
  NativeRNFBTurboAnalytics: {
    logEvent: nothing,
    setSessionTimeoutDuration: nothing,
    setUserId: nothing,
    setUserProperties: nothing,
    setUserProperty: nothing,
  },
  NativeRNFBTurboApp: constants({
    NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }],
  }),
  NativeRNFBTurboPerf: { ...constants({}), startHttpMetric: nothing, stopHttpMetric: nothing },
  OneSignal: quiet({ getTags: async () => ({}) }),
  RNBranch: quiet({
    createUniversalObject: async () => ({ ident: 'product' }),
    redeemInitSessionResult: async () => launch.link && { params: launch.link, uri: null, error: null },
  }),
  RNBranchEventEmitter: quiet(),

  // Other libraries
  Payments,
  RNCNetInfo: quiet({
    getCurrentState: async () => ({ type: 'wifi', isConnected: true, isInternetReachable: true }),
  }),
  ReactNativeBlobUtil: quiet(ReactNativeBlobUtil),
  RNGestureHandlerModule: quiet({ installUIRuntimeBindings: () => true }),
  RNPermissions: quiet({
    request: async () => 'granted',
    requestNotifications: async () => ({ status: 'granted' }),
  }),
};
