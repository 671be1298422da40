import { useIsFocused, useNavigation } from '@react-navigation/native';
import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import type { StackNavigationOptions } from '@react-navigation/stack';
import { useLayoutEffect } from 'react';

/** The home tabs share the header of the screen that contains them. */
const getHeaderOwner = (navigation: NavigationProp<ParamListBase>) =>
  navigation.getState()?.type === 'tab' ? navigation.getParent() : navigation;

/** Sets header options while the calling screen is focused. */
export function useRootStackSetOptions(
  options: StackNavigationOptions,
  dependencies: readonly unknown[] = [],
) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const isFocused = useIsFocused();
  useLayoutEffect(() => {
    if (isFocused) getHeaderOwner(navigation)?.setOptions(options);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- the caller knows what its options depend on
  }, [navigation, isFocused, options, ...dependencies]);
}
