type Write = () => Promise<void>;

/**
 * For state that all browser tabs store in the same place: calls `catchUp` when another tab has written, at the latest
 * before this one writes. All writes must go through `inStep`, which phones don't need.
 */
export const watchOtherTabs = (
  _catchUp: () => Promise<void>,
): { inStep?: (write: Write) => Promise<void> } => ({});
