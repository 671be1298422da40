/** Jest takes this for the native store, which no test machine has. Each store is empty and in memory. */
export function createMMKV() {
  const values = new Map<string, string>();
  return {
    getString: (key: string) => values.get(key),
    set: (key: string, value: string) => void values.set(key, value),
    remove: (key: string) => values.delete(key),
    clearAll: () => values.clear(),
  };
}
