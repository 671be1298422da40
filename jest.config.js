const shared = {
  setupFilesAfterEnv: ['<rootDir>/src/testing/setup.ts'],
  testPathIgnorePatterns: ['/node_modules/', '/sandbox/', '/e2e/', '/scripts/', '\\.(ios|android)\\.test\\.'],
};

/** Tests run as on Android; a file named `*.ios.test.ts(x)` runs as on iOS. */
module.exports = {
  projects: [
    { ...shared, preset: 'jest-expo/android', displayName: 'android' },
    {
      ...shared,
      preset: 'jest-expo/ios',
      displayName: 'ios',
      testMatch: ['**/*.ios.test.ts', '**/*.ios.test.tsx'],
      testPathIgnorePatterns: ['/node_modules/'],
    },
  ],
};
