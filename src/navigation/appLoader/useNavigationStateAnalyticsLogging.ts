import { useEffect } from 'react';

import { logScreenEvent } from '@/analytics/events';

import { getCurrentRouteData, rootNavigationRef } from '../rootNavigation';

function logScreens(): () => void {
  let prevRoute = '';
  return rootNavigationRef.addListener('state', () => {
    const route = getCurrentRouteData();
    if (!route) return;
    if (route.name && route.name !== prevRoute) {
      logScreenEvent({ currentRoute: route.name, currentRouteParams: route.params, prevRoute });
    }
    prevRoute = route.name;
  });
}

/** A product page on top of another is the same kind of screen, and no view of its own. */
export const useNavigationStateAnalyticsLogging = () => useEffect(logScreens, []);
