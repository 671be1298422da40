import { onLocalEvent } from '@/platform/localEvents';

import type { QuickActions } from './types';

/** Browsers have no such menu. The local platform can send its events. */
export const quickActions: QuickActions = {
  setItems: () => undefined,
  takeLaunchAction: () => undefined,
  addListener: listener => onLocalEvent('quickAction', listener),
};
