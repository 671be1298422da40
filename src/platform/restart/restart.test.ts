import type * as Restart from '.';

const mockStorage = new Map<string, string>();
jest.mock('react-native-mmkv', () => ({
  createMMKV: () => ({
    getString: (key: string) => mockStorage.get(key),
    set: (key: string, value: string) => mockStorage.set(key, value),
    remove: (key: string) => mockStorage.delete(key),
  }),
}));
jest.mock('expo', () => ({ reloadAppAsync: async () => undefined }));

/** The module as the app's next run has it. */
function run() {
  jest.resetModules();
  return require('.') as typeof Restart;
}

test('what launched a run without a network opens in the next one, what an earlier run has opened does not', async () => {
  let app = run();
  app.noteOpened('link');
  await app.restartApp();
  app = run();
  app.noteOpened('quickAction');
  app.forgetOpened();
  await app.restartApp();
  app = run();
  expect([app.isOpened('link'), app.isOpened('quickAction')]).toEqual([true, false]);
});
