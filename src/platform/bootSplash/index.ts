import * as SplashScreen from 'expo-splash-screen';

SplashScreen.setOptions({ fade: true, duration: 250 });
SplashScreen.preventAutoHideAsync().catch(() => undefined);

/** How long, in ms, the first screen may take to render below the splash. */
export const RENDER_TIME = 500;

/** Lets the picture that the phone shows at launch fade out. */
export const hideBootSplash = (): Promise<void> => SplashScreen.hideAsync();
