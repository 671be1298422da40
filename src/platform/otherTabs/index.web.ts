import { createRandomId } from '@/platform/randomId';
import { turns } from '@/platform/turns';

import type { watchOtherTabs as WatchOtherTabs } from './index';

/** Holds a new id for every write. */
const LATEST_WRITE = 'mirelka.latestWrite';

/** How long, in ms, a write waits for another tab, which the system may have stopped in the middle of its own. */
const LONGEST_WAIT = 2000;

/** Null if the browser blocks its storage. Nothing is shared between tabs then. */
function readLatest(): string | null {
  try {
    return window.localStorage.getItem(LATEST_WRITE);
  } catch {
    return null;
  }
}

function announceWrite(): void {
  try {
    window.localStorage.setItem(LATEST_WRITE, createRandomId());
  } catch {
    // See above.
  }
}

export const watchOtherTabs: typeof WatchOtherTabs = catchUp => {
  let known = readLatest();

  async function follow() {
    const latest = readLatest();
    if (latest === known) return;
    known = latest;
    await catchUp().catch(() => undefined);
  }
  const inTurn = (work: () => Promise<void>) => turns.inTurn('mirelka-state', work, LONGEST_WAIT);

  window.addEventListener('storage', ({ key }) => {
    // Its turn comes when the other tab has written.
    if (key === LATEST_WRITE) void inTurn(follow);
  });
  return {
    catchUpNow: () => inTurn(catchUp).catch(() => undefined),
    inStep: write =>
      inTurn(async () => {
        await follow();
        const writing = write();
        announceWrite();
        known = readLatest();
        await writing;
      }),
  };
};
