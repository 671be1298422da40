/** What a tab tells the others that share its stored state. A phone runs the app once. */
export type OtherTabs = {
  /** Another tab has written since this one last caught up. */
  hasFallenBehind(): boolean;
  announceWrite(): void;
};

export const watchOtherTabs = (_catchUp: () => Promise<void>): OtherTabs => ({
  hasFallenBehind: () => false,
  announceWrite: () => undefined,
});
