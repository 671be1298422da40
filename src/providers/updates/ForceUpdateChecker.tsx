import { useState } from 'react';
import type { PropsWithChildren } from 'react';

import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { IS_PROD_INTERNAL } from '@/platform/build';

import { ForceUpdateScreen } from './ForceUpdateScreen';

/** Blocks versions that must no longer be used. It checks at the start only, so nobody is interrupted. */
export function ForceUpdateChecker({ children }: PropsWithChildren) {
  const [isLocked] = useState(() => !IS_PROD_INTERNAL && getIsFeatureFlagEnabled('shouldForceUpdate'));
  return isLocked ? <ForceUpdateScreen /> : children;
}
