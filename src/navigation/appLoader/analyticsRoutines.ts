import { useEffect } from 'react';

import { Bugsnag } from '@/analytics/crashReports/Bugsnag';
import { logScreenEvent } from '@/analytics/events';
import { firebaseAnalytics, safelyLogFirebase } from '@/analytics/firebaseAnalytics';
import { setUpTracking } from '@/analytics/tracking/setUpTracking';
import { getIsFeatureFlagEnabled, resetFlagCache } from '@/featureFlags/flags';
import { setRolloutProperty } from '@/featureFlags/initRollout';
import { setBranchIdentity } from '@/platform/deepLinks';
import { useGuestProfile, useRegisteredProfile, useUserJustPassedOnboarding } from '@/session/hooks';

import { followRoutes, getCurrentRouteData } from '../rootNavigation';

/** Tells every service who the shopper is. */
export function useSetInitialEventsAndAttributes() {
  const registered = useRegisteredProfile();
  const guest = useGuestProfile();

  useEffect(() => {
    const { name = '', email = '' } = registered ?? {};
    const userId = String(registered?.id ?? guest?.id ?? '');

    void safelyLogFirebase(() => firebaseAnalytics.setUserId(userId || null), 'setUserId');
    void safelyLogFirebase(
      () => firebaseAnalytics.setUserProperty('login_status', String(!!registered)),
      'setUserProperty: login_status',
    );
    setBranchIdentity(userId);
    Bugsnag.setUser(userId, email, name);
    setRolloutProperty('email', email);
    resetFlagCache();
  }, [registered, guest]);
}

function logScreens(): () => void {
  let prevRoute = '';
  return followRoutes(() => {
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

export function useAppKeyEventsAnalyticsLogging() {
  const hasJustPassed = useUserJustPassedOnboarding();
  useEffect(() => {
    if (hasJustPassed) void safelyLogFirebase(firebaseAnalytics.logTutorialComplete, 'logTutorialComplete');
  }, [hasJustPassed]);
}

/** Keeps the platform's tracking up to date with who shops. The locale is the same for the whole run. */
export function useSetupTallivox(): void {
  const guest = useGuestProfile();
  const registered = useRegisteredProfile();
  const profile = guest ?? registered;
  const isRiskifiedEnabled = getIsFeatureFlagEnabled('enableRiskified');

  useEffect(() => setUpTracking({ profile, isRiskifiedEnabled }), [profile, isRiskifiedEnabled]);
}
