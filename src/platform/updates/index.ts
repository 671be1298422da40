import * as Updates from 'expo-updates';
import type { Manifest } from 'expo-updates';
import { AppState } from 'react-native';

import { restartApp } from '@/platform/restart';

import type { PendingUpdate, UpdateService, UpdateStatus } from './types';

let pending: (PendingUpdate & { id: string }) | undefined;
let isLooking = false;

/** The update's description is part of its app configuration. */
function describe(manifest: Manifest): string {
  const appConfig = 'extra' in manifest ? manifest.extra?.expoClient : undefined;
  return String(appConfig?.extra?.releaseDescription ?? '');
}

async function fetchUpdate(onStatusChange: (status: UpdateStatus) => void) {
  const { isAvailable, manifest } = await Updates.checkForUpdateAsync();
  if (!isAvailable || manifest.id === pending?.id) return;

  onStatusChange('downloading');
  const fetched = await Updates.fetchUpdateAsync();
  if (!fetched.isNew) return;
  pending = { id: fetched.manifest.id, description: describe(fetched.manifest) };
  onStatusChange('installed');
}

export const updates: UpdateService = {
  follow(onStatusChange) {
    // Builds without an update URL get no updates.
    if (!Updates.isEnabled) return () => undefined;

    const look = async () => {
      if (isLooking) return;
      isLooking = true;
      // A failed check is repeated when the app comes to the foreground.
      await fetchUpdate(onStatusChange).catch(() => undefined);
      isLooking = false;
    };
    void look();
    const subscription = AppState.addEventListener('change', state => {
      if (state === 'active') void look();
    });
    return () => subscription.remove();
  },
  getPendingUpdate: async () => pending,
  restart: () => restartApp(() => Updates.reloadAsync()),
};
