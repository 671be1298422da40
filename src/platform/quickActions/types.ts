/** An entry of the menu that a long press on the app's icon opens. */
export type QuickAction = { title?: string };

/** The native projects hold a picture for each. */
type QuickActionIcon = 'bag' | 'shop' | 'account' | 'search';

export type QuickActions = {
  /** Fills the menu. */
  setItems(items: { title: string; icon: QuickActionIcon }[]): void;
  /** The action that started the app, handed out once. */
  takeLaunchAction(): QuickAction | undefined;
  addListener(listener: (action: QuickAction) => void): () => void;
};
