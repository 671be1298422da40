type Act = () => Promise<void>;

/**
 * For state that all browser tabs store in the same place: calls `catchUp` when another tab has written, at the latest
 * before this one writes. All writes must go through `inStep`. `catchUpNow` doesn't wait to be told of a write, which can
 * take a moment. Phones need neither.
 */
export const watchOtherTabs = (
  _catchUp: Act,
): { inStep?: (write: Act) => Promise<void>; catchUpNow?: Act } => ({});
