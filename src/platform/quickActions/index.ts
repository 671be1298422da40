import * as QuickActions from 'expo-quick-actions';

import type { QuickActions as Interface } from './types';

let launchAction = QuickActions.initial;

export const quickActions: Interface = {
  setItems: titles => void QuickActions.setItems(titles.map(title => ({ id: title, title }))),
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
