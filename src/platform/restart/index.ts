import { reloadAppAsync } from 'expo';
import { createMMKV } from 'react-native-mmkv';

import type { LaunchEvent } from './types';

/**
 * Native libraries hand out what has launched the app also after a restart of its code. So a restart notes which of it
 * has been opened, for the next run.
 */
const storage = createMMKV({ id: 'restart' });
const OPENED = 'opened';
const opened = new Set(storage.getString(OPENED)?.split(','));
storage.remove(OPENED);

export const noteOpened = (event: LaunchEvent): void => void opened.add(event);
export const isOpened = (event: LaunchEvent): boolean => opened.has(event);

/** Reloads the app's code, in another way if one is given. */
export async function restartApp(reload: () => Promise<void> = reloadAppAsync): Promise<void> {
  storage.set(OPENED, [...opened].join());
  await reload();
}
