import type { RootState } from '@/store/rootState';

type Phone = {
  record?: Record<string, unknown>;
  version?: number;
  /** Everything that a former run has left. */
  records?: Map<string, string>;
  /** What an earlier version of the app has left in its own store. */
  legacyRecord?: Record<string, unknown>;
  isFirstRun?: boolean;
  isReadingStuck?: boolean;
  /** The store can't be opened at first. */
  isLocked?: boolean;
};

// Compiles the code here, because the time of a test is limited.
require('../store');

export const RECORD = 'persist:OVC-2';
export const GUEST = { id: 7, expiryDate: '2099-01-01T00:00:00Z', bagId: 'b', wishlistId: 'w' };
export const AUTH = { email: 'a@b.c', password: 'hunter2' };

export const encode = (record: Record<string, unknown>) =>
  JSON.stringify(
    Object.fromEntries(Object.entries(record).map(([name, slice]) => [name, JSON.stringify(slice)])),
  );

/** Starts the store as on a phone that has stored this before. */
export async function startOn({
  record,
  version = 6,
  records,
  legacyRecord,
  isFirstRun,
  isReadingStuck = false,
  isLocked,
}: Phone) {
  jest.resetModules();
  let catchUp = () => Promise.resolve();
  jest.doMock('@/platform/otherTabs', () => ({
    watchOtherTabs(given: typeof catchUp) {
      catchUp = given;
      return { catchUpNow: given };
    },
  }));
  const { plainStorage } = require('@/platform/plainStorage');
  await (isFirstRun ? plainStorage.remove('hasOpenedOVCApp') : plainStorage.write('hasOpenedOVCApp', 'true'));
  const { secureRecords, reading, writing } = require('@/testing/platform/secureStorage');
  records?.forEach((text, name) => secureRecords.set(name, text));
  if (record) secureRecords.set(`state/${RECORD}`, encode({ ...record, _persist: { version } }));
  reading.isStuck = isReadingStuck;
  const refuse = () => {
    throw new Error('Locked');
  };
  if (isLocked)
    jest.spyOn(secureRecords, 'get').mockImplementationOnce(refuse).mockImplementationOnce(refuse);
  if (legacyRecord)
    require('@/testing/platform/legacyStorage').legacyRecords.set(RECORD, encode(legacyRecord));

  const { store, persistor } = require('../store');
  await persistor.restored;
  // The store tells of the system's state on the turn after it was made.
  await new Promise(resolve => setTimeout(resolve, 5));
  return {
    dispatch: store.dispatch,
    getState: (): RootState => store.getState(),
    persistor,
    records: secureRecords as Map<string, string>,
    writing: writing as { isFull: boolean },
    async readRecord(): Promise<string> {
      await persistor.flush();
      return secureRecords.get(`state/${RECORD}`) ?? '';
    },
    /** Another tab has stored this, and at the same time something happens in this one. */
    async returnFromTabWith(changes: Record<string, unknown>, happenHere = () => {}) {
      await persistor.flush();
      const before = JSON.parse(secureRecords.get(`state/${RECORD}`));
      secureRecords.set(`state/${RECORD}`, JSON.stringify({ ...before, ...JSON.parse(encode(changes)) }));
      happenHere();
      await catchUp();
    },
  };
}

export type Started = Awaited<ReturnType<typeof startOn>>;
