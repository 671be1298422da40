import { useNavigation } from '@react-navigation/native';
import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import type { ListingPage } from '@/catalog/requests/listings';
import { getCurrentRouteOptions } from '@/navigation/rootNavigation';

type Options = { title?: string; headerTitle?: unknown };

/** A list that was opened without a name gets its own, as soon as that is known. */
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
    // A screen that has its products at once renders before its header is known.
    const frame = requestAnimationFrame(() => fillTitle());
    return () => cancelAnimationFrame(frame);
  }, [headerTitle]);
}
