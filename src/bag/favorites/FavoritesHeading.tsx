import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Divider } from '@/components/atoms/Divider';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { toTitleCase } from '@/localization/format/names';

type Props = {
  title: string;
  /** Absent while it isn't known. */
  count?: number;
  left?: ReactNode;
  right?: ReactNode;
};

/** Names one side of the favourites, between what can be done with it. */
export const FavoritesHeading = ({ title, count, left, right }: Props) => (
  <>
    <MKView style={styles.row}>
      <MKView style={styles.side}>{left}</MKView>
      <MKText
        accessibilityRole="header"
        bold
        flexShrink={1}
        text={count === undefined ? title : `${title} (${count})`}
        textAlign="center"
      />
      <MKView alignItems="flex-end" style={styles.side}>
        {right}
      </MKView>
    </MKView>
    <Divider />
  </>
);

type ActionProps = { text: string; disabled?: boolean; onPress: () => void };

export const HeadingAction = ({ text, disabled, onPress }: ActionProps) => (
  <MKText
    color={disabled ? 'gray162s' : 'red'}
    disabled={disabled}
    onPress={onPress}
    // Easier to hit than its text alone.
    mHpx={-10}
    pHpx={10}
    pVpx={13}
    size={3}
    text={toTitleCase(text)}
  />
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 8, minHeight: 44, paddingHorizontal: 16 },
  /** Gives way to the title, but not with its whole text. */
  side: { flexBasis: '20%', flexGrow: 1 },
});
