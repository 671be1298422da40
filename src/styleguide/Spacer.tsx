import { View } from 'react-native';
import type { SpacingStep } from './configuration';
import { useTheme } from './MKThemeProvider';

/** An empty space between elements, by its step on the spacing scale. */
export const Spacer = ({ vertical }: { vertical: SpacingStep }) => (
  <View style={{ height: useTheme().spacing[vertical] }} />
);
