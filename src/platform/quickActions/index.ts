import * as QuickActions from 'expo-quick-actions';

import { isOpened, noteOpened } from '@/platform/restart';

import type { QuickActions as Interface } from './types';

export const quickActions: Interface = {
  setItems: items =>
    void QuickActions.setItems(
      items.map(({ title, icon }) => ({ id: icon, title, icon: `quick_action_${icon}` })),
    ),
  takeLaunchAction() {
    if (isOpened('quickAction')) return undefined;
    noteOpened('quickAction');
    // Null when the app was not started by a quick action.
    return QuickActions.initial ?? undefined;
  },
  addListener(listener) {
    const subscription = QuickActions.addListener(listener);
    return () => subscription.remove();
  },
};
