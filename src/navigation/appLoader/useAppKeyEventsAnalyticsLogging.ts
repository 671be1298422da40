import { useEffect } from 'react';

import { firebaseAnalytics } from '@/analytics/firebaseAnalytics';
import { safelyLogFirebase } from '@/analytics/safelyLogFirebase';
import { useUserJustPassedOnboarding } from '@/session/hooks';

export function useAppKeyEventsAnalyticsLogging() {
  const hasJustPassed = useUserJustPassedOnboarding();
  useEffect(() => {
    if (hasJustPassed) void safelyLogFirebase(firebaseAnalytics.logTutorialComplete, 'logTutorialComplete');
  }, [hasJustPassed]);
}
