import { StyleSheet } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { EASY_TO_HIT } from '@/styles/buttons';

type Props = { title: string; addText: string; onAddPress?: () => void };

/** The heading of a list with a link that adds to it. Large text moves the link below. */
export const ListHeading = ({ title, addText, onAddPress }: Props) => (
  <MKView mTpx={24} style={styles.row}>
    <MKText accessibilityRole="header" semiBold text={title} textTransform="uppercase" />
    {onAddPress && <MKText {...EASY_TO_HIT} onPress={onAddPress} size={3} text={addText} underline />}
  </MKView>
);

const styles = StyleSheet.create({
  row: { columnGap: 16, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
});
