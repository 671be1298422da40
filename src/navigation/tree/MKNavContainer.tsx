import { NavigationContainer } from '@react-navigation/native';
import type { NavigationState, PartialState } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { useCallback, useRef } from 'react';

import { SearchModal } from '@/browse/search/modal/SearchModal';
import { backButton } from '@/platform/backButton';

import { goBack, rootNavigationRef } from '../rootNavigation';

type AnyState = NavigationState | PartialState<NavigationState>;

/** The number of steps that the back button can take. From any other tab it leads to the first one. */
function countBackSteps(state: AnyState | undefined): number {
  if (!state) return 0;
  const index = state.index ?? state.routes.length - 1;
  const passed = state.routes.filter(
    (_, place) => place === index || (place < index && isStepBack(state, place)),
  );
  return passed.length - 1 + passed.reduce((steps, route) => steps + countBackSteps(route.state), 0);
}

const isStepBack = ({ type }: AnyState, place: number) => type !== 'tab' || place === 0;

const app = {
  countSteps: () => (rootNavigationRef.isReady() ? countBackSteps(rootNavigationRef.getRootState()) : 0),
  goBack,
};

/** The browser's page title is always the shop's name. */
const documentTitle = { enabled: false };

/** Links are handled by the deep-link service, and not by the navigation library. */
const linking = { enabled: false, prefixes: [] };

export function MKNavContainer({ children }: PropsWithChildren) {
  const followSteps = useRef(() => undefined as void);
  const onReady = useCallback(() => {
    followSteps.current = backButton.follow(app);
  }, []);

  return (
    <NavigationContainer
      documentTitle={documentTitle}
      linking={linking}
      // A tab can be gone to by its name from every screen.
      navigationInChildEnabled
      onReady={onReady}
      onStateChange={() => followSteps.current()}
      ref={rootNavigationRef}>
      {children}
      <SearchModal />
    </NavigationContainer>
  );
}
