import { setSharePayments } from '@/store/getStore';
import type { Persistor } from '@/store/persistence/persistor';
import { withTimeLimit } from '@/utils/withTimeLimit';

/** How long, in ms, a payment waits for a device that writes slowly. */
const LONGEST_WRITE = 1000;

/**
 * Lets a payment begin with those that other browser tabs have noted. What they announce may arrive too late for one that
 * has waited for its turn.
 */
export function sharePayments(persistor: Persistor): void {
  const flush = () => withTimeLimit(persistor.flush(), LONGEST_WRITE, () => undefined);
  setSharePayments(async work => {
    await flush();
    const { unsettledPayments } = (await persistor.read().catch(() => undefined)) ?? {};
    if (unsettledPayments) persistor.restore({ unsettledPayments }, { isKept: true });
    const result = await work();
    await flush();
    return result;
  });
}
