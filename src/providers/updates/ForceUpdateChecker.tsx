import { useEffect, useState } from 'react';
import type { PropsWithChildren } from 'react';

import { featureFlags, getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { IS_PROD_INTERNAL } from '@/platform/build';

import { ForceUpdateScreen } from './ForceUpdateScreen';

const CHECK_INTERVAL = 10000;

/**
 * Blocks versions that must no longer be used. It locks at the start only, so nobody is interrupted, and opens again when
 * the flag has arrived switched off.
 */
export function ForceUpdateChecker({ children }: PropsWithChildren) {
  const [isLocked, setIsLocked] = useState(
    () => !IS_PROD_INTERNAL && getIsFeatureFlagEnabled('shouldForceUpdate'),
  );
  useEffect(() => {
    if (!isLocked) return undefined;
    const timer = setInterval(() => setIsLocked(featureFlags.shouldForceUpdate.value), CHECK_INTERVAL);
    return () => clearInterval(timer);
  }, [isLocked]);
  return isLocked ? <ForceUpdateScreen /> : children;
}
