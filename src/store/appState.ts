import type { AppStateStatus } from 'react-native';

import type { Action } from './actions';

export type AppStateValue = 'foreground' | 'background' | 'inactive';

declare module '@/store/rootState' {
  interface RootState {
    appState: AppStateValue;
  }
}

export const FOREGROUND = 'APP_STATE.FOREGROUND';
export const BACKGROUND = 'APP_STATE.BACKGROUND';
export const INACTIVE = 'APP_STATE.INACTIVE';

/** The action that tells the store of a state of the system; states without one are not told. */
export const ACTION_BY_SYSTEM_STATE: Partial<Record<AppStateStatus, string>> = {
  active: FOREGROUND,
  background: BACKGROUND,
  inactive: INACTIVE,
};

const VALUE_BY_ACTION: Record<string, AppStateValue> = {
  [FOREGROUND]: 'foreground',
  [BACKGROUND]: 'background',
  [INACTIVE]: 'inactive',
};

export const appStateReducer = (state: AppStateValue = 'foreground', action: Action): AppStateValue =>
  VALUE_BY_ACTION[action.type] ?? state;
