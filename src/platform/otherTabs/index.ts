/**
 * Tells other browser tabs with the same stored state about every write, and calls `catchUp` when one of them has
 * written. Not needed on phones.
 */
export const watchOtherTabs = (_catchUp: () => Promise<void>): { announceWrite: () => void } => ({
  announceWrite: () => undefined,
});
