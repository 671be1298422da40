import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Divider } from '@/components/atoms/Divider';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import { DEFAULT_PAD_HORIZONTAL, SharedStyles } from '@/styles/layout';

type Pressable = { disabled?: boolean; onPress: () => void };

const Arrow = () => <MKImage image="grayRightArrow" size={16} tintColor="gray101s" />;

type RootRowProps = Pressable & {
  title: string;
  /** The step is done. */
  showGreenCheck: boolean;
  /** What was chosen, or what to choose. */
  renderSubtitle: () => ReactNode;
};

/** A step of the checkout on its first page. */
export const CheckoutRootRow = ({
  title,
  showGreenCheck,
  renderSubtitle,
  disabled,
  onPress,
}: RootRowProps) => (
  <>
    <OpTouch disabled={disabled} onPress={onPress} overrideOpacity style={styles.rootRow}>
      <MKView style={disabled && styles.disabled}>
        <MKView alignItems="center" style={SharedStyles.rowSpaceBetween}>
          <MKView alignItems="center" flexDirection="row" flexShrink={1}>
            <MKText bold flexShrink={1} size={3} text={title} />
            {showGreenCheck && !disabled && <MKImage image="greenCheckCircle" mLpx={8} size={16} />}
          </MKView>
          <Arrow />
        </MKView>
        <MKView style={styles.subtitle}>{renderSubtitle()}</MKView>
      </MKView>
    </OpTouch>
    <Divider />
  </>
);

/** A way to another page, in one line. */
export const CheckoutListRow = ({ text, disabled, onPress }: Pressable & { text: ReactNode }) => (
  <OpTouch disabled={disabled} onPress={onPress} overrideOpacity style={styles.listRow}>
    <MKView alignItems="center" style={[SharedStyles.rowSpaceBetween, disabled && styles.disabled]}>
      <MKText flexShrink={1} size={3} text={text} />
      <Arrow />
    </MKView>
  </OpTouch>
);

const styles = StyleSheet.create({
  disabled: { opacity: 0.2 },
  listRow: { paddingHorizontal: DEFAULT_PAD_HORIZONTAL, paddingVertical: 14, width: '100%' },
  rootRow: { paddingHorizontal: DEFAULT_PAD_HORIZONTAL, paddingVertical: 12, width: '100%' },
  /** Two lines, as most choices have, so that nothing moves when they come. */
  subtitle: { marginTop: 6, minHeight: 38 },
});
