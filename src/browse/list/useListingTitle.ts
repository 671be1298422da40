import { useNavigation } from '@react-navigation/native';
import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import type { ListingPage } from '@/catalog/requests/listings';
import { getCurrentRouteOptions } from '@/navigation/rootNavigation';

type Options = { title?: string; headerTitle?: unknown };

/** Sets the screen's title from the first page, if the list was opened without a name. */
export function useListingTitle(firstPage?: ListingPage) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const headerTitle = firstPage?.filterSegments?.[0]?.description;

  const fillTitle = useEffectEvent(() => {
    const options = getCurrentRouteOptions() as Options | undefined;
    if (headerTitle && navigation.isFocused() && !(options?.headerTitle || options?.title)) {
      navigation.setOptions({ headerTitle });
    }
  });
  useEffect(() => {
    // Delayed by a frame, because with cached products this runs before the header exists.
    const frame = requestAnimationFrame(() => fillTitle());
    return () => cancelAnimationFrame(frame);
  }, [headerTitle]);
}
