/** What the phone keeps encrypted, by store and key. Tests fill it, read it, and may make reading take for ever. */
export const secureRecords = new Map<string, string>();
export const reading = { isStuck: false };

export const openSecureStorage = (id: string) => ({
  read: (key: string) =>
    reading.isStuck ? new Promise(() => undefined) : Promise.resolve(secureRecords.get(`${id}/${key}`)),
  write: async (key: string, value: string) => void secureRecords.set(`${id}/${key}`, value),
  remove: async (key: string) => void secureRecords.delete(`${id}/${key}`),
});
