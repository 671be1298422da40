import { memo } from 'react';
import { Animated } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { Colors } from '@/styles/colors';
import type { ColorName } from '@/styles/colors';
import { WIDTH } from '@/styles/dimensions';
import { SharedStyles } from '@/styles/layout';

import { getItemAt, getPositions } from './pages';

interface PageDotsProps {
  count: number;
  isLooping: boolean;
  /** Follows the carousel. */
  offset: Animated.Value;
  /** Hidden dots keep their place. */
  isVisible: boolean;
  activeColor: ColorName;
  inactiveColor: ColorName;
  style: StyleProp<ViewStyle>;
}

/** One dot for each page. They grow and light up as the pages move. */
export const PageDots = memo(function PageDots({
  count,
  isLooping,
  offset,
  isVisible,
  activeColor,
  inactiveColor,
  style,
}: PageDotsProps) {
  const pages = { isLooping, count };
  const positions = getPositions(pages);

  const getDotStyle = (dot: number) => {
    const follow = <Value extends string | number>(active: Value, inactive: Value) =>
      offset.interpolate<Value>({
        inputRange: positions.map(position => position * WIDTH),
        outputRange: positions.map(position => (getItemAt(pages, position) === dot ? active : inactive)),
        extrapolate: 'clamp',
      });
    return {
      opacity: follow(1, 0.3),
      transform: [{ scale: follow(1, 0.8) }],
      backgroundColor:
        activeColor === inactiveColor
          ? Colors[activeColor]
          : follow(Colors[activeColor], Colors[inactiveColor]),
    };
  };
  return (
    <Animated.View aria-hidden style={[SharedStyles.swipeDotContainer, style]}>
      {Array.from({ length: count }, (_, dot) => (
        <Animated.View key={dot} style={[SharedStyles.swipeDot, isVisible ? getDotStyle(dot) : HIDDEN]} />
      ))}
    </Animated.View>
  );
});

const HIDDEN = { opacity: 0 };
