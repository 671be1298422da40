import { reloadAppAsync } from 'expo';

/** Reloads the app's code. */
export const restartApp = (): Promise<void> => reloadAppAsync();
