import { onLocalEvent } from '@/platform/localEvents';
import { restartApp } from '@/platform/restart';

import type { PendingUpdate, UpdateService } from './types';

let pending: PendingUpdate | undefined;

/** A browser has the newest version after every reload. The local platform can play one that is released meanwhile. */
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
