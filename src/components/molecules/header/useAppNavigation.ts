import { CommonActions, NavigationContainerRefContext } from '@react-navigation/native';
import { useContext } from 'react';

/**
 * The app's navigation as a whole, for elements that stand in headers and in modal windows alike. Calls do nothing
 * while there is no screen, or none to go back to.
 */
export function useAppNavigation() {
  const container = useContext(NavigationContainerRefContext);
  return {
    goBack: () => {
      if (container?.isReady() && container.canGoBack()) container.goBack();
    },
    navigate: (name: string, params?: object) => {
      if (container?.isReady()) container.dispatch(CommonActions.navigate(name, params));
    },
    getCurrentRouteName: () => (container?.isReady() && container.getCurrentRoute()?.name) || '',
  };
}
