/** No earlier version of the app has run in a browser, so there is nothing to read. */
export const createSensitiveStorage = (_keychainService: string, _sharedPreferencesName: string) => ({
  getItem: async (_key: string): Promise<string | null> => null,
  setItem: async () => undefined,
  removeItem: async () => undefined,
  getAllKeys: async (): Promise<string[]> => [],
});
