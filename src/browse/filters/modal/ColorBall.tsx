import { StyleSheet, View } from 'react-native';

import { Colors } from '@/styles/colors';
import { getSquareDims } from '@/styles/dimensions';

/** By the platform's colour id. */
const COLOR_MAPPING: Partial<Record<number, string>> = {
  1: '#363636',
  2: '#ffffff',
  3: '#858d95',
  5: '#7f5546',
  6: '#5fa72c',
  7: '#048fb8',
  8: '#d51b32',
  9: '#f9c7dd',
  10: '#fee877',
  15: '#944e87',
  16: '#ff7e4a',
};

const LINEAR_GRADIENT_COLORS: Partial<Record<number, readonly string[]>> = {
  4: ['#fff6ea', '#fcf8ef'],
  11: ['#434343', '#bdbdbd'],
  12: ['#413bdc', '#000000', '#ff0000', '#ff0000'],
  13: ['#705732', '#dfb479', '#fce4c2'],
  14: ['#838383', '#dfdfdf', '#e3e3e3'],
};

/** Where each colour of a gradient stands on its way, from 0 to 1. */
const LINEAR_GRADIENT_LOCATIONS: Partial<Record<number, readonly number[]>> = {
  4: [0, 0.7],
  11: [0, 0.7],
  12: [0.3, 0.5, 0.7, 0.9],
  13: [0, 0.5, 1],
  14: [0, 0.5, 1],
};

/** Degrees. */
const LINEAR_GRADIENT_ANGLES: Partial<Record<number, number>> = { 4: 60, 11: 45, 12: 45, 13: 45, 14: 45 };

function getGradient(colorId: number): string | undefined {
  const stops = LINEAR_GRADIENT_COLORS[colorId]?.map(
    (color, index) => `${color} ${LINEAR_GRADIENT_LOCATIONS[colorId]![index]! * 100}%`,
  );
  return stops && `linear-gradient(${LINEAR_GRADIENT_ANGLES[colorId]}deg, ${stops.join(', ')})`;
}

/** A sample of a colour; nothing for one that isn't known. */
export function ColorBall({ colorId }: { colorId: number }) {
  const backgroundColor = COLOR_MAPPING[colorId];
  const backgroundImage = getGradient(colorId);
  if (!backgroundColor && !backgroundImage) return null;
  return <View style={[SIZE, styles.ball, { backgroundColor, backgroundImage }]} />;
}

const SIZE = getSquareDims(20, true);

const styles = StyleSheet.create({
  ball: {
    borderColor: Colors.gray196s,
    borderRadius: SIZE.width / 2,
    borderWidth: StyleSheet.hairlineWidth,
    marginRight: 10,
  },
});
