import { CommonActions } from '@react-navigation/native';
import { useCallback } from 'react';

import type { ParamsArgument, RootStackParams } from './routeParams';
import { useRootNavigation } from './screenNavigation';

/** Leaves nothing but the home tabs. The main stack handles it, wherever it is dispatched. */
export const RESET_TO_HOME_ACTION = CommonActions.reset({ index: 0, routes: [{ name: 'HomeTabs' }] });

export function useResetToHome(): () => void {
  const navigation = useRootNavigation();
  return useCallback(() => navigation.dispatch(RESET_TO_HOME_ACTION), [navigation]);
}

/** Shows a screen with nothing but the home tabs beneath it. */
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
