import * as QuickActions from 'expo-quick-actions';

import type { QuickActions as Interface } from './types';

/** Null when the app was not started by a quick action. */
let launchAction = QuickActions.initial ?? undefined;

export const quickActions: Interface = {
  setItems: items =>
    void QuickActions.setItems(
      items.map(({ title, icon }) => ({ id: icon, title, icon: `quick_action_${icon}` })),
    ),
  takeLaunchAction() {
    const action = launchAction;
    launchAction = undefined;
    return action;
  },
  addListener(listener) {
    const subscription = QuickActions.addListener(listener);
    return () => subscription.remove();
  },
};
