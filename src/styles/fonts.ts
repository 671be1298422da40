import { getLanguage } from '@/localization/locale';

/** Chinese texts are set in the platform's own font, which has the characters. */
export const DEFAULT_FONT_FAMILY = getLanguage() === 'zh' ? 'System' : 'Proxima Nova';
export const LOYALTY_FONT_FAMILY = 'URWClassico-Regular';
export const LOYALTY_FONT_FAMILY_BOLD = 'URWClassico-Bold';
