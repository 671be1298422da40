/*
 * Draws the row of tab titles and shifts it so that the current one is centred. The first render
 * is invisible and serves to report the width of each title. When the parent hands back widths and
 * stops, the titles get their margins, colours and underlines. From then on the pager's place
 * moves the row and its look blends the styles, while a separate offset held here follows the
 * keyboard focus.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent, StyleProp, TextStyle, ViewStyle } from 'react-native';

import { OpTouch } from '@/components/atoms/OpTouch';
import { CLIPPED } from '@/platform/clip';
import { IOS } from '@/platform/device';
import { HAS_NATIVE_DRIVER } from '@/platform/nativeDriver';
import { afterPress } from '@/platform/taps';
import { XL_HIT_SLOP } from '@/styles/buttons';
import { Colors } from '@/styles/colors';
import { WIDTH } from '@/styles/dimensions';
import { DEFAULT_FONT_FAMILY } from '@/styles/fonts';
import { MAX_FONT_SIZE_MULTIPLIER } from '@/styles/inputs';
import { DEFAULT_PARAGRAPH_SIZES } from '@/styles/typeScales';

import type { Pager } from './createPager';

export interface TabStripLook {
  /** Colour values, one for each tab. */
  activeColors: readonly string[];
  /**
   * A tab without an entry here falls back to steel, and one without an active colour to red.
   */
  inactiveColors: readonly string[];
  /** Of the titles that aren't shown. */
  inactiveOpacity?: number;
  /** On each side of a title. */
  tabMarginHorizontal?: number;
  /**
   * Replaces the default text style as a whole, so the font and its size have to come with it.
   */
  animTabTextStyle?: StyleProp<TextStyle>;
  tabTextContainerStyle?: StyleProp<ViewStyle>;
  tabItemBorderStyle?: StyleProp<ViewStyle>;
  headerContainerStyle?: StyleProp<ViewStyle>;
}

interface TabStripProps extends TabStripLook {
  titles: readonly string[];
  /**
   * Changes when a move has ended, not while it runs.
   */
  index: number;
  pager: Pager;
  /** Empty until every title is measured. */
  widths: readonly number[];
  /**
   * How far the row is shifted to the left to show each tab. Empty as long as widths is.
   */
  stops: readonly number[];
  /**
   * Called at every layout of a title, so the receiver has to cope with repeats.
   */
  onMeasure: (tab: number, width: number) => void;
  onPress: (tab: number) => void;
}

/** The titles. The one of the tab on show stands in the middle, underlined. */
export function TabStrip({
  titles,
  index,
  pager: { look, place, stripHandlers, isAtRest },
  widths,
  stops,
  onMeasure,
  onPress,
  activeColors,
  inactiveColors,
  inactiveOpacity = 0.7,
  tabMarginHorizontal = 30,
  animTabTextStyle = styles.text,
  tabTextContainerStyle,
  tabItemBorderStyle = styles.underline,
  headerContainerStyle = styles.strip,
}: TabStripProps) {
  const isMeasured = widths.length > 0;
  /** An extra offset that makes a title visible when the keyboard focus reaches it. */
  const [aside] = useState(() => new Animated.Value(0));
  // The offset is added to the row's own. With stops 0, 100 and 220 and tab 0 on show, focus on
  // tab 2 gives 0 - 220 = -220, the shift the row has when tab 2 is shown. For the current tab the
  // result is 0, which takes the offset away.
  const slideTo = (tab: number) => {
    const toValue = (stops[index] ?? 0) - (stops[tab] ?? 0);
    Animated.timing(aside, { toValue, duration: 200, useNativeDriver: HAS_NATIVE_DRIVER }).start();
  };
  // The offset has to go, because the pager now moves the row itself and the two shifts would add
  // up.
  const press = (tab: number) => {
    slideTo(index);
    onPress(tab);
  };
  // The pager is asked inside the callback, not when the focus arrives, so a move begun in between
  // keeps the row to itself.
  const handleFocus = (tab: number) =>
    afterPress(() => {
      if (isAtRest()) slideTo(tab);
    });
  const last = titles.length - 1;

  // Needs measured widths. If WIDTH were 400, a first title of 80 would get (400 - 80) / 2 = 160
  // before it, and a last one the same after it, so both ends can reach the middle. A single title
  // counts as the first.
  const getMargins = (tab: number): ViewStyle => {
    const toTheMiddle = (WIDTH - (widths[tab] as number)) / 2;
    return {
      marginLeft: tab === 0 ? toTheMiddle : tabMarginHorizontal,
      marginRight: tab === last && tab > 0 ? toTheMiddle : tabMarginHorizontal,
    };
  };
  /** Interpolates a style between the active and the inactive tab. */
  const follow = <Value extends string | number>(tab: number, shown: Value, hidden: Value) =>
    look.interpolate<Value>({
      inputRange: [tab - 1, tab, tab + 1],
      outputRange: [hidden, shown, hidden],
      extrapolate: 'clamp',
    });
  // Title and underline both use this, so they change colour together.
  const getColor = (tab: number) =>
    follow(tab, activeColors[tab] ?? Colors.red, inactiveColors[tab] ?? Colors.steel);

  // Halfway between tabs 1 and 2, with the default opacity of 0.7, both titles stand at 0.85 and
  // both underlines at half their width. A tab that is one or more away keeps the inactive look.
  const renderTitle = (title: string, tab: number) => {
    // An unmeasured title is transparent but still laid out, which is what gives its width.
    const textStyle = isMeasured
      ? { color: getColor(tab), opacity: follow(tab, 1, inactiveOpacity) }
      : styles.unmeasured;
    const underlineStyle = isMeasured && {
      backgroundColor: getColor(tab),
      width: follow(tab, widths[tab] as number, 0),
    };
    return (
      <View key={title} style={[tabTextContainerStyle, styles.title, isMeasured && getMargins(tab)]}>
        <OpTouch
          accessibilityRole="tab"
          aria-selected={tab === index}
          hitSlop={XL_HIT_SLOP}
          onBlur={() => slideTo(index)}
          onFocus={() => handleFocus(tab)}
          onPress={() => press(tab)}>
          <Animated.Text
            maxFontSizeMultiplier={MAX_FONT_SIZE_MULTIPLIER}
            numberOfLines={1}
            onLayout={({ nativeEvent }: LayoutChangeEvent) => onMeasure(tab, nativeEvent.layout.width)}
            style={[animTabTextStyle, textStyle]}>
            {title}
          </Animated.Text>
        </OpTouch>
        <Animated.View style={[tabItemBorderStyle, underlineStyle]} />
      </View>
    );
  };
  // An interpolation needs at least two points, so a single tab, or a row not yet measured, stays
  // at 0.
  const translateX = stops.length > 1 ? Animated.add(getTranslation(place, stops), aside) : 0;

  return (
    <View style={styles.header}>
      <Animated.View
        accessibilityRole="tablist"
        {...stripHandlers}
        style={[styles.row, headerContainerStyle, { transform: [{ translateX }] }]}>
        {titles.map(renderTitle)}
      </Animated.View>
    </View>
  );
}

/**
 * With stops 0, 100 and 220, a place of 1.5 gives -160. There is no clamp, so a drag slightly past
 * either end still moves the row.
 */
const getTranslation = (place: Animated.Value, stops: readonly number[]) =>
  place.interpolate({ inputRange: stops.map((_, tab) => tab), outputRange: stops.map(stop => -stop) });

/**
 * Titles may not shrink, or a long row would be squeezed into the screen and the widths would be
 * wrong. The underline's bottom of -10 offsets the strip's padding of 10 and puts it at the row's
 * lower edge.
 */
const styles = StyleSheet.create({
  header: { ...CLIPPED, backgroundColor: IOS ? Colors.paleGrey : Colors.white, flexDirection: 'row' },
  row: { flexDirection: 'row', touchAction: 'pan-y', userSelect: 'none' } as ViewStyle,
  strip: { paddingVertical: 10 },
  text: { fontFamily: DEFAULT_FONT_FAMILY, fontSize: DEFAULT_PARAGRAPH_SIZES.p5 },
  title: { alignItems: 'center', flexShrink: 0 },
  underline: { bottom: -10, height: 2, left: 0, position: 'absolute' },
  unmeasured: { opacity: 0 },
});
