import { onLocalEvent } from '@/platform/localEvents';
import { restartApp } from '@/platform/restart';

import type { PendingUpdate, UpdateService } from './types';

let pending: PendingUpdate | undefined;

/** Browsers load the newest version with every reload. The local platform can simulate an update. */
export const updates: UpdateService = {
  follow: onStatusChange =>
    onLocalEvent('update', ({ description }) => {
      pending = { description: String(description ?? '') };
      onStatusChange('downloading');
      onStatusChange('installed');
    }),
  getPendingUpdate: async () => pending,
  restart: restartApp,
};
