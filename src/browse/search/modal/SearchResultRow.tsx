import { StyleSheet, View } from 'react-native';

import { HiTouch } from '@/components/atoms/HiTouch';
import { MKText } from '@/components/atoms/MKText';
import { NAV_HORIZONTAL_PAD } from '@/styles/headers';

import type { SearchSuggestion } from '../requests';

type Props = { item: SearchSuggestion; onPress: (item: SearchSuggestion) => void };

export const SearchResultRow = ({ item, onPress }: Props) => (
  <HiTouch onPress={() => onPress(item)}>
    <View style={styles.row}>
      <MKText color="gray101s" numberOfLines={1} text={item.suggestion} />
    </View>
  </HiTouch>
);

const styles = StyleSheet.create({
  row: {
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: NAV_HORIZONTAL_PAD,
  },
});
