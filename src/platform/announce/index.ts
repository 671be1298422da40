import { AccessibilityInfo } from 'react-native';

/** Has a screen reader say the text. */
export const announce = (text: string): void => AccessibilityInfo.announceForAccessibility(text);
