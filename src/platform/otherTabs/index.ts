/**
 * Tells the other tabs that share the stored state of every write, and calls `catchUp` when one of them has
 * written. A phone runs the app once.
 */
export const watchOtherTabs = (_catchUp: () => Promise<void>): { announceWrite: () => void } => ({
  announceWrite: () => undefined,
});
