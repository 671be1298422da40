import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';

type Props = {
  title: string;
  label?: string;
  onPressSection?: () => void;
  /** In place of the label. */
  children?: ReactNode;
  isTappable?: boolean;
};

/** A part of a saved search under its title. */
export const EditSection = ({ title, label, onPressSection, children, isTappable = true }: Props) => (
  <OpTouch disabled={!isTappable} onPress={onPressSection} overrideOpacity style={styles.section}>
    <MKText
      color="gray101s"
      letterSpacing={1.2}
      mBpx={4}
      semiBold
      size={5}
      text={title}
      textTransform="uppercase"
    />
    {children ?? <MKText hOrP="h" numberOfLines={3} size={5} text={label} />}
  </OpTouch>
);

const styles = StyleSheet.create({
  section: { paddingHorizontal: DEFAULT_PAD_HORIZONTAL, paddingVertical: 16, width: '100%' },
});
