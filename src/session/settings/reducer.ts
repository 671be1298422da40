import type { Action } from '@/store/actions';

import { SET_USER_SETTING } from '../actionTypes';

export type UserSettings = {
  /** Checkout offers to save newly typed addresses. */
  showSaveAddressPrompt: boolean;
};

export const InitialUserSettingsState: UserSettings = { showSaveAddressPrompt: true };

export const doSetUserSetting = (setting: keyof UserSettings, bool: boolean): Action => ({
  type: SET_USER_SETTING,
  payload: { setting, bool },
});

export function userSettingsReducer(state = InitialUserSettingsState, action: Action): UserSettings {
  if (action.type !== SET_USER_SETTING) return state;
  const { setting, bool } = action.payload as { setting: string; bool: boolean };
  return { ...state, [setting]: bool };
}
