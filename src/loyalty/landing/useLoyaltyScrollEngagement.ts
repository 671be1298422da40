import { useRef } from 'react';

import { logEventWithParams } from '@/analytics/events';
import type { ScrollEvent } from '@/platform/momentum/types';

/** In percent of the page. */
const DEPTHS = [100, 75, 50, 25];

/** Logs how far down shoppers scroll: each depth once, and at most one per scroll event. */
export function useLoyaltyScrollEngagement(isLoggedIn: boolean) {
  const toldDepths = useRef(new Set<number>());

  const handleScroll = ({ nativeEvent }: ScrollEvent) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    // Rounded, because at the end of the page the sum can be a fraction of a pixel short.
    const bottom = Math.ceil(contentOffset.y + layoutMeasurement.height);
    const reached = (bottom / Math.floor(contentSize.height)) * 100;
    const depth = DEPTHS.find(candidate => reached >= candidate && !toldDepths.current.has(candidate));
    if (!depth) return;
    toldDepths.current.add(depth);
    logEventWithParams('loyaltyScrollEngagement', {
      scrollReach: String(depth),
      isLoggedIn: String(isLoggedIn),
    });
  };
  return { handleScroll };
}
