import { firebaseAnalytics } from '@/analytics/firebaseAnalytics';
import { safelyLogFirebase } from '@/analytics/safelyLogFirebase';

const HALF_AN_HOUR = 1800000;

/** After so long without the shopper a new session begins. */
export const logFirebaseSessionDurations = () =>
  void safelyLogFirebase(
    () => firebaseAnalytics.setSessionTimeoutDuration(HALF_AN_HOUR),
    'setSessionTimeoutDuration',
  );
