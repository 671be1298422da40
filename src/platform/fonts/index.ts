import { loadAsync } from 'expo-font';

/** Free fonts, registered under the names of the fonts in the shop's designs. */
const FONTS = [
  {
    fontFamily: 'Proxima Nova',
    fontDefinitions: [
      { path: require('@/assets/fonts/Figtree-Regular.ttf'), weight: 400 },
      { path: require('@/assets/fonts/Figtree-Bold.ttf'), weight: 700 },
    ],
  },
  {
    fontFamily: 'URWClassico-Regular',
    fontDefinitions: [{ path: require('@/assets/fonts/Newsreader-Regular.ttf'), weight: 400 }],
  },
  {
    fontFamily: 'URWClassico-Bold',
    fontDefinitions: [{ path: require('@/assets/fonts/Newsreader-Bold.ttf'), weight: 400 }],
  },
];

/**
 * Registers the app's fonts. Texts that are rendered before keep the system's font, so the boot splash covers them. If
 * a font fails to load, the system's font is used.
 */
export const registerFonts = (): Promise<void> => loadAsync(FONTS).catch(() => {});

/** A phone replaces a missing font by itself. */
export const withFallback = (family: string) => family;

/** Loads a font before the first text that needs it. A phone has all of them from the start. */
export const prepareFont = (_family: string) => undefined;
