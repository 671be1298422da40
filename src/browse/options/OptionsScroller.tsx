import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { HostInstance, ScrollViewInstance } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { HorizontalGradientOverlay } from '@/components/molecules/display/HorizontalGradientOverlay';
import { filterTexts } from '@/localization/texts/filterTexts';
import { savedSearchesTexts } from '@/localization/texts/savedSearchesTexts';
import { sortTexts } from '@/localization/texts/sortTexts';
import { Tooltip } from '@/styleguide/Tooltip';
import { Colors } from '@/styles/colors';
import { WIDTH } from '@/styles/dimensions';
import { BORDER_COLOR, DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';

import { OptionButton } from './OptionButton';

type Span = { start: number; end: number };
export type ScreenArea = { pageX: Span; pageY: Span };

export type OptionsScrollerProps = {
  // A button is there when something happens at its press.
  handleOpenFilters?: () => void;
  handleOpenSorts?: () => void;
  handleEditSaveSearch?: () => void;
  /** Told whether the hint to save has shown before. */
  handleSaveSearch?: (hasSeenTooltip: boolean) => void;

  isSearchSaved?: boolean;
  filterCount: number;
  /** The caption of the order in force. */
  selectedSort: string;
  hasFilters?: boolean;
  hasEntries: boolean;
  shouldShowSavedSearchToolTip?: boolean;
  /** Told once where the bar lies, so that a pager around it leaves its drags alone. */
  setBodyPanLayoutConstraints?: (area: ScreenArea) => void;
};

/** What can be done with a list of products, in a bar above it. */
export function OptionsScroller({
  handleOpenFilters,
  handleOpenSorts,
  handleEditSaveSearch,
  handleSaveSearch,
  isSearchSaved = false,
  filterCount,
  selectedSort,
  hasFilters = false,
  hasEntries,
  shouldShowSavedSearchToolTip = false,
  setBodyPanLayoutConstraints,
}: OptionsScrollerProps) {
  const scroller = useRef<ScrollViewInstance>(null);
  const tooltip = useSaveTooltip(shouldShowSavedSearchToolTip && hasFilters, isSearchSaved);
  const { ref, measure } = useAreaReport(setBodyPanLayoutConstraints);
  const { forgetThisSearch, saveThisSearch, editThisSearch, tooltipText } = savedSearchesTexts;

  return (
    <View onLayout={measure} ref={ref} style={styles.bar}>
      <ScrollView
        bounces={false}
        contentContainerStyle={styles.buttons}
        horizontal
        onContentSizeChange={() => scroller.current?.scrollTo({ x: 0, animated: false })}
        ref={scroller}
        showsHorizontalScrollIndicator={false}>
        {handleOpenFilters && (
          <OptionButton
            disabled={!hasFilters}
            image="filter"
            label={filterCount ? `${filterTexts.filter} (${filterCount})` : filterTexts.filter}
            onPress={handleOpenFilters}
          />
        )}
        {handleOpenSorts && (
          <OptionButton
            disabled={!hasEntries}
            image="sort"
            label={`${sortTexts.sort} (${selectedSort})`}
            onPress={handleOpenSorts}
          />
        )}
        {isSearchSaved && handleEditSaveSearch && (
          <OptionButton
            disabled={!hasEntries}
            image="pencil"
            imageDim={TALL_IMAGE}
            label={editThisSearch}
            onPress={handleEditSaveSearch}
          />
        )}
        {handleSaveSearch && (
          <Tooltip
            backgroundColor={Colors.gray101s}
            isVisible={tooltip.isOpen}
            onClose={tooltip.close}
            popover={<MKText color="white" size={3} text={tooltipText} />}
            width={0.45 * WIDTH}>
            <OptionButton
              disabled={!hasEntries}
              image={isSearchSaved ? 'bookmarkFilled' : 'bookmark'}
              imageDim={TALL_IMAGE}
              label={isSearchSaved && !tooltip.isOffered ? forgetThisSearch : saveThisSearch}
              onPress={() => handleSaveSearch(tooltip.hasBeenSeen)}
            />
          </Tooltip>
        )}
      </ScrollView>
      <HorizontalGradientOverlay pointerEvents="none" />
    </View>
  );
}

/** Measures repeatedly until the bar has a size, because it has none on a hidden page. */
function useAreaReport(report?: (area: ScreenArea) => void) {
  const ref = useRef<HostInstance>(null);
  const isReported = useRef(false);
  const measure = () => {
    if (!report || isReported.current) return;
    ref.current?.measure((x, y, width, height, pageX, pageY) => {
      if (isReported.current || ![x, y, width, height, pageX, pageY].some(Boolean)) return;
      isReported.current = true;
      report({ pageX: { start: x, end: x + width }, pageY: { start: pageY, end: pageY + height } });
    });
  };
  return { ref, measure };
}

const TALL_IMAGE = { height: 18, width: 14 };

/** How long, in ms, to wait until the screen has slid in. */
const OPENS_AFTER = 550;
const CLOSES_AFTER = 5000;

/** The hint is shown at most once, and never for a saved search. */
type Phase = 'waiting' | 'open' | 'over' | 'never';

/** When the hint to save a search shows. */
function useSaveTooltip(isWanted: boolean, isSearchSaved: boolean) {
  const isFocused = useIsFocused();
  const [phase, setPhase] = useState<Phase>(isSearchSaved ? 'never' : 'waiting');
  const isOffered = isWanted && phase === 'waiting';
  const isOpen = phase === 'open';

  useEffect(() => {
    if (!isOffered || !isFocused) return;
    const timer = setTimeout(() => setPhase('open'), OPENS_AFTER);
    return () => clearTimeout(timer);
  }, [isOffered, isFocused]);

  const close = useCallback(() => setPhase('over'), []);
  useEffect(() => {
    if (!isOpen) return;
    const timer = setTimeout(close, CLOSES_AFTER);
    return () => clearTimeout(timer);
  }, [isOpen, close]);

  return { isOffered: isOffered || isOpen, isOpen, hasBeenSeen: isOpen || phase === 'over', close };
}

const styles = StyleSheet.create({
  bar: {
    backgroundColor: Colors.white,
    borderBottomWidth: 1,
    borderColor: BORDER_COLOR,
    borderTopWidth: 1,
  },
  buttons: {
    alignItems: 'center',
    gap: DEFAULT_PAD_HORIZONTAL,
    minHeight: 44,
    minWidth: WIDTH,
    paddingHorizontal: DEFAULT_PAD_HORIZONTAL,
  },
});
