import { useEffect } from 'react';

import { Bugsnag } from '@/analytics/crashReports/Bugsnag';
import { firebaseAnalytics } from '@/analytics/firebaseAnalytics';
import { safelyLogFirebase } from '@/analytics/safelyLogFirebase';
import { resetFlagCache } from '@/featureFlags/flags';
import { setRolloutProperty } from '@/featureFlags/initRollout';
import { setBranchIdentity } from '@/platform/deepLinks';
import { useGuestProfile, useRegisteredProfile } from '@/session/hooks';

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
