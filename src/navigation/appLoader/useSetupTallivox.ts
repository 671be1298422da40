import { useEffect } from 'react';

import { setUpTracking } from '@/analytics/tracking/setUpTracking';
import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { useGuestProfile, useRegisteredProfile } from '@/session/hooks';

/** Keeps the platform's tracking up to date with who shops. The locale is the same for the whole run. */
export function useSetupTallivox(): void {
  const guest = useGuestProfile();
  const registered = useRegisteredProfile();
  const profile = guest ?? registered;
  const isRiskifiedEnabled = getIsFeatureFlagEnabled('enableRiskified');

  useEffect(() => setUpTracking({ profile, isRiskifiedEnabled }), [profile, isRiskifiedEnabled]);
}
