import { StyleSheet, View } from 'react-native';
import type { ViewProps } from 'react-native';

/** Fades out the right end of a horizontal list, to show that it can be scrolled. */
export const HorizontalGradientOverlay = ({ style, ...rest }: ViewProps) => (
  <View {...rest} style={[styles.fade, style]} />
);

const styles = StyleSheet.create({
  fade: {
    backgroundImage:
      'linear-gradient(to right, ' +
      'rgba(255, 255, 255, 0.2) 25%, rgba(255, 255, 255, 0.5) 50%, ' +
      'rgba(255, 255, 255, 0.7) 75%, rgba(255, 255, 255, 0.9) 100%)',
    height: '97%',
    position: 'absolute',
    right: 0,
    top: 0,
    width: 30,
  },
});
