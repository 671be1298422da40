/** Vendors' SDKs need a phone. Each adapter that a test may reach has a double in `platform/`. */
jest.mock('@/platform/crashReporter', () => require('./platform/crashReporter'));
jest.mock('@/platform/performance', () => require('./platform/performance'));
jest.mock('@/platform/legacyStorage', () => require('./platform/legacyStorage'));
jest.mock('@/platform/secureStorage', () => require('./platform/secureStorage'));

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

/** The first test of a file also waits for the app's code to be compiled. */
jest.setTimeout(30000);
