import { useNavigationState, useRoute } from '@react-navigation/native';
import { useDeferredValue } from 'react';

/** The page below the one on top can be seen while that is swiped away. */
const NEVER_SEEN = 2;

/**
 * Whether so many screens lie above this one that it can't come into view at once. Whoever goes from product to
 * product leaves pages by the hundred behind.
 */
export function useIsBuried(): boolean {
  const { key } = useRoute();
  const isBuried = useNavigationState(({ routes, index }) => {
    const position = routes.findIndex(route => route.key === key);
    return index - position >= NEVER_SEEN;
  });
  // Neither putting a page away nor getting it out again may hold up the page that is looked at.
  return useDeferredValue(isBuried);
}
