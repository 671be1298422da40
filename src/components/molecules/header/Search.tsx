import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { MKImage } from '@/components/atoms/MKImage';
import { OpTouch } from '@/components/atoms/OpTouch';
import { iconsAndImages } from '@/elementIds';
import { useStoreDispatch } from '@/store/hooks';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';
import { createHitSlop } from '@/styles/records';

import { getHeaderSources } from './headerSources';

export interface SearchProps {
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Opens the search. */
export function Search({ disabled, style }: SearchProps) {
  const dispatch = useStoreDispatch();
  return (
    <OpTouch
      disabled={disabled}
      hitSlop={HIT_SLOP}
      onPress={() => dispatch(getHeaderSources().toggleSearch())}
      style={[styles.element, style]}
      testID={iconsAndImages.byImage('blackSearch')}>
      <MKImage image="blackSearch" resizeMode="contain" size={20} tintColor="gray101s" />
    </OpTouch>
  );
}

const HIT_SLOP = createHitSlop(10, DEFAULT_PAD_HORIZONTAL, 10, 0);

const styles = StyleSheet.create({
  /** The heart beside it takes presses as far as here; those between the two are meant for this. */
  element: { justifyContent: 'center', marginRight: DEFAULT_PAD_HORIZONTAL, zIndex: 1 },
});
