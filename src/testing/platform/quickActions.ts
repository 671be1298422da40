import type { QuickAction, QuickActions } from '@/platform/quickActions/types';

let listeners: ((action: QuickAction) => void)[] = [];

/** Tests start the app with an action, or press one while it runs. */
export const iconMenu = {
  launchAction: undefined as QuickAction | undefined,
  press: (title: string) => listeners.forEach(listener => listener({ title })),
};

export const quickActions: QuickActions = {
  setItems: () => undefined,
  takeLaunchAction() {
    const action = iconMenu.launchAction;
    iconMenu.launchAction = undefined;
    return action;
  },
  addListener(listener) {
    listeners.push(listener);
    return () => (listeners = listeners.filter(other => other !== listener));
  },
};
