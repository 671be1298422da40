import { Fragment, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Divider } from '@/components/atoms/Divider';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import { AnimatedBottomSheetModal } from '@/components/molecules/overlays/AnimatedBottomSheetModal';
import { asToggle } from '@/platform/toggle';
import { Colors } from '@/styles/colors';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';

interface DropdownProps {
  labels: readonly string[];
  selectedIndex: number;
  onSelect: (index: number) => void;
  /** What is chosen here, for screen readers. */
  'aria-label': string;
}

const ROW_HEIGHT = 48;

/** Shows one of several texts, and all of them to choose from when it is pressed. */
export function Dropdown({ labels, selectedIndex, onSelect, 'aria-label': name }: DropdownProps) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const select = (index: number) => {
    close();
    onSelect(index);
  };
  return (
    <>
      <OpTouch
        accessibilityLabel={`${name}, ${labels[selectedIndex] ?? ''}`}
        aria-expanded={isOpen}
        onPress={() => setIsOpen(true)}
        style={styles.field}>
        <MKText color="red" numberOfLines={1} text={labels[selectedIndex]} />
        <MKImage dimensions={ARROW} image="arrowDropdown" />
      </OpTouch>
      <AnimatedBottomSheetModal aria-label={name} isVisible={isOpen} onClose={close} useModal>
        <MKView flexShrink={1}>
          <ScrollView {...DEFAULT_SCROLL_VIEW_PROPS}>
            {labels.map((label, index) => (
              <Fragment key={label}>
                {index > 0 && <Divider />}
                <OpTouch
                  {...asToggle(index === selectedIndex)}
                  onPress={() => select(index)}
                  style={styles.row}>
                  <MKText color={index === selectedIndex ? 'red' : 'black'} text={label} />
                </OpTouch>
              </Fragment>
            ))}
          </ScrollView>
        </MKView>
      </AnimatedBottomSheetModal>
    </>
  );
}

const ARROW = { height: 4, width: 8 };

const styles = StyleSheet.create({
  field: {
    alignItems: 'center',
    borderBottomColor: Colors.gray204s,
    borderBottomWidth: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: ROW_HEIGHT,
    paddingHorizontal: 10,
  },
  row: { alignItems: 'center', height: ROW_HEIGHT, justifyContent: 'center' },
});
