import * as SplashScreen from 'expo-splash-screen';

SplashScreen.setOptions({ fade: true, duration: 250 });
SplashScreen.preventAutoHideAsync().catch(() => undefined);

/** Lets the picture that the phone shows at launch fade out. */
export const hideBootSplash = (): Promise<void> => SplashScreen.hideAsync();
