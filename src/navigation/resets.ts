import { CommonActions } from '@react-navigation/native';
import { useCallback } from 'react';

import type { ParamsArgument, RootStackParams } from './routeParams';
import { useRootNavigation } from './screenNavigation';

/** Closes everything except the home tabs. It can be dispatched from any navigator. */
export const RESET_TO_HOME_ACTION = CommonActions.reset({ index: 0, routes: [{ name: 'HomeTabs' }] });

export function useResetToHome(): () => void {
  const navigation = useRootNavigation();
  return useCallback(() => navigation.dispatch(RESET_TO_HOME_ACTION), [navigation]);
}

/** Opens a screen, and closes all others except the home tabs. */
export function useResetToScreen() {
  const navigation = useRootNavigation();
  return useCallback(
    <Name extends keyof RootStackParams>(name: Name, ...[params]: ParamsArgument<RootStackParams[Name]>) =>
      navigation.dispatch(
        CommonActions.reset({ index: 1, routes: [{ name: 'HomeTabs' }, { name, params }] }),
      ),
    [navigation],
  );
}
