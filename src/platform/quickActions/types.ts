/** An entry of the menu that a long press on the app's icon opens. */
export type QuickAction = { title?: string };

export type QuickActions = {
  setItems(titles: string[]): void;
  /** The action that started the app, handed out once. */
  takeLaunchAction(): QuickAction | undefined;
  addListener(listener: (action: QuickAction) => void): () => void;
};
