import { deleteCache, getCache, loadTokens, setCache } from './tokenCache';

const mockRecords = new Map<string, string>();
const mockNextTurn = () => new Promise(resolve => setImmediate(resolve));
jest.mock('@/platform/secureStorage', () => ({
  openSecureStorage: () => ({
    read: () => new Promise(() => undefined),
    // Encrypting takes a while, removing doesn't.
    async write(key: string, text: string) {
      await mockNextTurn();
      mockRecords.set(key, text);
    },
    remove: async (key: string) => void mockRecords.delete(key),
  }),
}));

const TOKEN = { accessToken: 'a', expiresIn: 60, timestamp: new Date() };

test('a store that never answers holds nobody up for long', async () => {
  jest.useFakeTimers();
  const isLoaded = loadTokens();
  jest.advanceTimersByTime(3000);
  await isLoaded;
  jest.useRealTimers();
  expect(getCache('GUEST')).toBeUndefined();
});

test('a token that is deleted right after it was stored does not come back', async () => {
  setCache('GUEST', TOKEN);
  deleteCache('GUEST');
  setCache('BASE', TOKEN);
  while (!mockRecords.has('MK-baseCache')) await mockNextTurn();
  expect([...mockRecords.keys()]).toEqual(['MK-baseCache']);
});
