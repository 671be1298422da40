/**
 * Each test compares the app's state with the one before. "inactive" is half-way: the app is seen, but not
 * used.
 */
type AppState = 'foreground' | 'background' | 'inactive';

export const appJustBackgrounded = (previous: AppState, current: AppState) =>
  previous !== 'background' && current === 'background';

export const appJustForegrounded = (previous: AppState, current: AppState) =>
  previous === 'background' && current === 'foreground';

export const appJustCameIntoFocus = (previous: AppState, current: AppState) =>
  previous !== 'foreground' && current === 'foreground';

export const appJustLeftFocus = (previous: AppState, current: AppState) =>
  previous === 'foreground' && current !== 'foreground';
