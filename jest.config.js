const path = require('node:path');
const { transformIgnorePatterns } = require('jest-expo/jest-preset');

const { writeSettings } = require('./config/settings.ts');

writeSettings(path.join(__dirname, 'src/platform/settings/values.json'));

/** Packages with modern syntax, which Babel must compile in addition to the preset's own list. */
const MODERN_PACKAGES = 'react-redux|@bugsnag|';

const shared = {
  setupFilesAfterEnv: ['<rootDir>/src/testing/setup.ts'],
  testPathIgnorePatterns: ['/node_modules/', '/sandbox/', '/e2e/', '/scripts/', '\\.(ios|android)\\.test\\.'],
  transformIgnorePatterns: transformIgnorePatterns.map(pattern =>
    pattern.replace('(?!(', `(?!(${MODERN_PACKAGES}`),
  ),
};

/** Components are compiled as in a build. */
function compileComponents({ transform }) {
  const scripts = '\\.[jt]sx?$';
  const [transformer, options] = transform[scripts];
  const caller = { ...options.caller, supportsReactCompiler: true };
  return { ...transform, [scripts]: [transformer, { ...options, caller }] };
}

/** Tests run as on Android; a file named `*.ios.test.ts(x)` runs as on iOS. */
module.exports = {
  // After many tests a worker needs longer to end than the half second that Jest gives it.
  workerGracefulExitTimeout: 30000,
  projects: [
    {
      ...shared,
      preset: 'jest-expo/android',
      displayName: 'android',
      transform: compileComponents(require('jest-expo/android/jest-preset')),
    },
    {
      ...shared,
      preset: 'jest-expo/ios',
      displayName: 'ios',
      transform: compileComponents(require('jest-expo/ios/jest-preset')),
      testMatch: ['**/*.ios.test.ts', '**/*.ios.test.tsx'],
      testPathIgnorePatterns: ['/node_modules/'],
    },
  ],
};
