import { mkdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';

/**
 * The platform's state: named collections of JSON records. Every read comes from the database and every
 * write is on disk when it returns, so a restart, a crash or a second process never sees old data.
 */
export interface Store {
  collection: <T>(name: string) => Collection<T>;
  /** A number that was never given out before. */
  nextId: (name: string, first: number) => number;
  /** All or nothing. */
  transaction: <T>(work: () => T) => T;
  clear: () => void;
  isEmpty: () => boolean;
  close: () => void;
}

export interface Collection<T> {
  get: (id: string | number) => T | undefined;
  put: (id: string | number, record: T) => T;
  delete: (id: string | number) => void;
  deleteWhere: (isUnwanted: (record: T) => boolean) => void;
  /** In the order in which they were first put. */
  all: () => T[];
}

export const defaultStorePath = (): string =>
  join(process.env['SANDBOX_DATA'] ?? join(import.meta.dirname, '..', '.sandbox'), 'platform.db');

/** Opens the state in a file, or in memory with ':memory:'. */
export const openStore = (path: string = defaultStorePath()): Store => {
  if (path !== ':memory:') mkdirSync(dirname(path), { recursive: true });
  const database = new DatabaseSync(path);
  database.exec(`
    PRAGMA busy_timeout = 5000;
    PRAGMA journal_mode = WAL;
    PRAGMA synchronous = NORMAL;
    CREATE TABLE IF NOT EXISTS records (
      position INTEGER PRIMARY KEY,
      collection TEXT NOT NULL,
      id TEXT NOT NULL,
      record TEXT NOT NULL,
      UNIQUE (collection, id)
    );
  `);
  const select = database.prepare('SELECT record FROM records WHERE collection = ? AND id = ?');
  const selectAll = database.prepare('SELECT id, record FROM records WHERE collection = ? ORDER BY position');
  const upsert = database.prepare(
    'INSERT INTO records (collection, id, record) VALUES (?, ?, ?) ' +
      'ON CONFLICT (collection, id) DO UPDATE SET record = excluded.record',
  );
  const remove = database.prepare('DELETE FROM records WHERE collection = ? AND id = ?');
  const count = database.prepare('SELECT count(*) AS total FROM records');

  const read = <T>(row: Record<string, unknown>): T => JSON.parse(row['record'] as string) as T;

  const collection = <T>(name: string): Collection<T> => ({
    get: id => {
      const row = select.get(name, String(id));
      return row && read<T>(row);
    },
    put: (id, record) => {
      upsert.run(name, String(id), JSON.stringify(record));
      return record;
    },
    delete: id => void remove.run(name, String(id)),
    deleteWhere: isUnwanted => {
      for (const row of selectAll.all(name)) {
        if (isUnwanted(read<T>(row))) remove.run(name, row['id'] as string);
      }
    },
    all: () => selectAll.all(name).map(row => read<T>(row)),
  });

  let depth = 0;
  const transaction = <T>(work: () => T): T => {
    if (depth > 0) return work();
    database.exec('BEGIN IMMEDIATE');
    depth += 1;
    try {
      const result = work();
      database.exec('COMMIT');
      return result;
    } catch (error) {
      database.exec('ROLLBACK');
      throw error;
    } finally {
      depth -= 1;
    }
  };

  return {
    collection,
    transaction,
    nextId: (name, first) =>
      transaction(() => {
        const counters = collection<number>('counters');
        return counters.put(name, (counters.get(name) ?? first - 1) + 1);
      }),
    clear: () => database.exec('DELETE FROM records'),
    isEmpty: () => count.get()?.['total'] === 0,
    close: () => database.close(),
  };
};
