import { useStoreSelector } from '@/store/hooks';

import type { UserState } from '../userState';

export const getUserSettings = (user: UserState) => user.settings;
export const getUserSaveAddressPromptFlag = (user: UserState) => user.settings.showSaveAddressPrompt;

export const useUserSaveAddressPromptFlag = () =>
  useStoreSelector(state => getUserSaveAddressPromptFlag(state.user));
