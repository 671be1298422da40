import { reloadAppAsync } from 'expo';

/** Loads the app's code again and starts it from its entry point. */
export const restartApp = (): Promise<void> => reloadAppAsync();
