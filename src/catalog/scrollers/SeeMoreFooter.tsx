import { StyleSheet } from 'react-native';

import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { commonTexts } from '@/localization/texts/commonTexts';

/** Stands at the end of a row and leads to all of it. */
export const SeeMoreFooter = ({ onPress }: { onPress: () => void }) => (
  <OpTouch onPress={onPress} style={styles.footer}>
    <MKText bold color="red" mRpx={8} size={1} text={commonTexts.viewAll} />
    <MKImage image="grayRightArrow" resizeMode="contain" size={14} tintColor="red" />
  </OpTouch>
);

const styles = StyleSheet.create({
  footer: { alignItems: 'center', flexDirection: 'row', flexGrow: 1, justifyContent: 'center', width: 140 },
});
