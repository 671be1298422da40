// Expo puts its own `fetch` over the one that a test has set.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

/** Libraries tell a phone by this. Node's own `navigator` lacks it. */
Object.assign(globalThis.navigator, { product: 'ReactNative' });

/** Vendors' SDKs need a phone. Each adapter that a test may reach has a double in `platform/`. */
jest.mock('@/platform/analytics', () => require('./platform/analytics'));
jest.mock('@/platform/crashReporter', () => require('./platform/crashReporter'));
jest.mock('@/platform/deepLinks', () => require('./platform/deepLinks'));
jest.mock('@/platform/hashing', () => require('./platform/hashing'));
jest.mock('@/platform/motion/makeAnimatable', () => require('./platform/motion'));
jest.mock('@/platform/network', () => require('./platform/network'));
jest.mock('@/platform/paymentRequest', () => require('./platform/paymentRequest'));
jest.mock('@/platform/pdf', () => require('./platform/pdf'));
jest.mock('@/platform/performance', () => require('./platform/performance'));
jest.mock('@/platform/push', () => require('./platform/push'));
jest.mock('@/platform/quickActions', () => require('./platform/quickActions'));
jest.mock('@/platform/randomId', () => require('./platform/randomId'));
jest.mock('@/platform/legacyStorage', () => require('./platform/legacyStorage'));
jest.mock('@/platform/secureStorage', () => require('./platform/secureStorage'));
jest.mock('@/platform/video', () => require('./platform/video'));

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

/** A timer that outlives its file would fail a later one, and keep Jest from ending. */
const timers = new Set<NodeJS.Timeout>();
const remember =
  <Args extends unknown[]>(start: (...args: Args) => NodeJS.Timeout) =>
  (...args: Args) => {
    const timer = start(...args);
    timers.add(timer);
    return timer;
  };
Object.assign(globalThis, { setTimeout: remember(setTimeout), setInterval: remember(setInterval) });
afterAll(() => timers.forEach(timer => clearTimeout(timer)));

/** The first test of a file also waits for the app's code to be compiled. */
jest.setTimeout(30000);
