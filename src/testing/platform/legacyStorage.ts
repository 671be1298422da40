/** What an earlier version of the app has left on the phone; tests fill it. */
export const legacyRecords = new Map<string, string>();

export const createSensitiveStorage = () => ({
  getItem: async (key: string) => legacyRecords.get(key) ?? null,
});
