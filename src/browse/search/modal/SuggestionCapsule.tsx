import { StyleSheet } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';

import type { SearchSuggestion } from '../requests';

type Props = {
  dymSuggestion: SearchSuggestion;
  isFirst: boolean;
  isLast: boolean;
  onPressDYMSuggestion: (suggestion: SearchSuggestion) => void;
};

const GAP = 6;

/** A correction of what was typed. */
export const SuggestionCapsule = ({ dymSuggestion, isFirst, isLast, onPressDYMSuggestion }: Props) => (
  <OpTouch
    backgroundColor="paleGrey"
    mLpx={isFirst ? 0 : GAP}
    mRpx={isLast ? 0 : GAP}
    onPress={() => onPressDYMSuggestion(dymSuggestion)}
    style={styles.capsule}>
    <MKText size={3} text={dymSuggestion.suggestion} />
  </OpTouch>
);

const styles = StyleSheet.create({
  capsule: { borderRadius: 14, paddingHorizontal: 12, paddingVertical: 4 },
});
