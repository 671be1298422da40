import { getLanguage } from '@/localization/locale';
import { registerFonts, withFallback } from '@/platform/fonts';

/** Resolves when the app's fonts have loaded. It never fails. */
export const fontsReady = registerFonts();

/** Chinese texts are set in the platform's own font, which has the characters. */
export const DEFAULT_FONT_FAMILY = getLanguage() === 'zh' ? 'System' : withFallback('Proxima Nova');
export const LOYALTY_FONT_FAMILY = withFallback('URWClassico-Regular');
export const LOYALTY_FONT_FAMILY_BOLD = withFallback('URWClassico-Bold');
