import { useState } from 'react';
import type { PropsWithChildren } from 'react';

import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { IS_PROD_INTERNAL } from '@/platform/build';

import { ForceUpdateScreen } from './ForceUpdateScreen';

/** Keeps the shopper out of a version that must no longer be used. Who is in already isn't interrupted. */
export function ForceUpdateChecker({ children }: PropsWithChildren) {
  const [isLocked] = useState(() => !IS_PROD_INTERNAL && getIsFeatureFlagEnabled('shouldForceUpdate'));
  return isLocked ? <ForceUpdateScreen /> : children;
}
