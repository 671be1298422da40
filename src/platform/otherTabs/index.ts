type Write = () => Promise<void>;

/**
 * For state that all browser tabs store in the same place: calls `catchUp` when another tab has written, at the latest
 * before this one writes. All writes must go through `inStep`. Phones have no tabs.
 */
export const watchOtherTabs = (
  _catchUp: () => Promise<void>,
): { inStep: (write: Write) => Promise<void> } => ({
  inStep: write => write(),
});
