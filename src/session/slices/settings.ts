import { createAction, createReducer, on } from '@/store/slice';
import { stored } from '@/store/stored';

import type { UserState } from '../userState';

export type UserSettings = {
  /** Checkout offers to save newly typed addresses. */
  showSaveAddressPrompt: boolean;
};

declare module '@/session/userState' {
  interface UserState {
    settings: UserSettings;
  }
}

export const InitialUserSettingsState: UserSettings = { showSaveAddressPrompt: true };

export const doSetUserSetting = createAction<{ setting: keyof UserSettings; bool: boolean }>(
  'USER/SET_USER_SETTING',
);

export const userSettingsReducer = createReducer(InitialUserSettingsState, [
  on(doSetUserSetting, (settings, { setting, bool }) => ({ ...settings, [setting]: bool })),
]);

export const transformUserSettings = stored(InitialUserSettingsState, {});

/** Both take the `user` slice. */
export const getUserSettings = (user: UserState) => user.settings;
export const getUserSaveAddressPromptFlag = (user: UserState) => user.settings.showSaveAddressPrompt;
