import * as SplashScreen from 'expo-splash-screen';

SplashScreen.setOptions({ fade: true, duration: 250 });
SplashScreen.preventAutoHideAsync().catch(() => undefined);

/** How long, in ms, the first screen may take to render below the splash. */
export const RENDER_TIME = 500;

/** Whether the first slide may take the place of the splash before the shop is open. */
export const IS_SPLASH_REPLACED = false;

/** Lets the picture that the phone shows at launch fade out. */
export const hideBootSplash = (): Promise<void> => SplashScreen.hideAsync();
