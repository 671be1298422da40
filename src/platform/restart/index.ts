import { reloadAppAsync } from 'expo';
import { createMMKV } from 'react-native-mmkv';

import type { LaunchEvent } from './types';

/**
 * Native libraries keep the link or quick action that has launched the app, also when only the app's code restarts. So
 * each restart tells the next run what has already been opened.
 */
const storage = createMMKV({ id: 'restart' });
const OPENED = 'opened';
const openedBefore = storage.getString(OPENED)?.split(',') ?? [];
const opened = new Set(openedBefore);
storage.remove(OPENED);

export const noteOpened = (event: LaunchEvent): void => void opened.add(event);
export const isOpened = (event: LaunchEvent): boolean => opened.has(event);

/** For a run that could show nothing: what has launched it opens in the next one. */
export function forgetOpened(): void {
  opened.clear();
  openedBefore.forEach(event => opened.add(event));
}

/** Reloads the app's code, in another way if one is given. */
export async function restartApp(reload: () => Promise<void> = reloadAppAsync): Promise<void> {
  storage.set(OPENED, [...opened].join());
  try {
    await reload();
  } catch (error) {
    // The next start will be a real one.
    storage.remove(OPENED);
    throw error;
  }
}
