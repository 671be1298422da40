/** `keys` holds the cipher's key, `sealed` what it has encrypted. */
type Table = 'keys' | 'sealed';

let database: Promise<IDBDatabase> | undefined;

function openDatabase(): Promise<IDBDatabase> {
  database ??= new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open('mirelka', 1);
    request.onupgradeneeded = () => {
      request.result.createObjectStore('keys');
      request.result.createObjectStore('sealed');
    };
    request.onsuccess = () => {
      // A browser may close the connection; the next caller opens it again.
      request.result.onclose = () => (database = undefined);
      resolve(request.result);
    };
    request.onerror = () => reject(request.error);
  });
  database.catch(() => (database = undefined));
  return database;
}

async function run<T>(table: Table, mode: IDBTransactionMode, act: (store: IDBObjectStore) => IDBRequest<T>) {
  const transaction = (await openDatabase()).transaction(table, mode);
  const request = act(transaction.objectStore(table));
  return new Promise<T>((resolve, reject) => {
    transaction.oncomplete = () => resolve(request.result);
    transaction.onabort = () => reject(transaction.error ?? request.error);
  });
}

export const readEntry = <T>(table: Table, key: string): Promise<T | undefined> =>
  run(table, 'readonly', store => store.get(key));

export const writeEntry = (table: Table, key: string, value: unknown) =>
  run(table, 'readwrite', store => {
    const request = store.put(value, key);
    // Without this the browser waits for the page before it commits, and drops the entry if the page is closed first.
    store.transaction.commit();
    return request;
  });

/** Adds the entry unless it exists. Returns the stored value. */
export async function addEntry<T>(table: Table, key: string, value: T): Promise<T> {
  await run(table, 'readwrite', store => {
    const existing = store.get(key);
    existing.onsuccess = () => existing.result === undefined && store.put(value, key);
    return existing;
  });
  return (await readEntry<T>(table, key)) as T;
}

export const removeEntry = (table: Table, key: string) => run(table, 'readwrite', store => store.delete(key));
