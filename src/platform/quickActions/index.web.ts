import { onLocalEvent } from '@/platform/localEvents';

import type { QuickActions } from './types';

/** A browser has no such menu; the local platform can play one. */
export const quickActions: QuickActions = {
  setItems: () => undefined,
  takeLaunchAction: () => undefined,
  addListener: listener => onLocalEvent('quickAction', listener),
};
