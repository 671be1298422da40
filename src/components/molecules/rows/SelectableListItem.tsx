import { memo } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { HiTouch } from '@/components/atoms/HiTouch';
import type { HiTouchProps } from '@/components/atoms/HiTouch';
import { asToggle } from '@/platform/toggle';
import { Colors } from '@/styles/colors';
import type { ColorName } from '@/styles/colors';
import { DEFAULT_PAD_HORIZONTAL, DEFAULT_PAD_VERTICAL } from '@/styles/layout';

import { RadioCircle } from './RadioCircle';

export interface SelectableListItemProps {
  onPress?: HiTouchProps['onPress'];
  disabled?: boolean;
  isSelected?: boolean;
  /** False hides the circle. */
  editingEnabled?: boolean;
  /** False marks the entry as new. */
  seen?: boolean;
  bgColor?: ColorName;
  paddingLeft?: number;
  children?: ReactNode;
}

/** A row that can be selected while its list is being edited. */
export const SelectableListItem = memo(function SelectableListItem({
  onPress,
  disabled,
  isSelected = false,
  editingEnabled,
  seen,
  bgColor = 'white',
  paddingLeft = 40,
  children,
}: SelectableListItemProps) {
  const hasCircle = editingEnabled !== false && !disabled;
  const left = -paddingLeft / 2;
  const row = (
    <View style={[styles.row, { backgroundColor: Colors[bgColor], paddingLeft }]}>
      {hasCircle && (
        <RadioCircle
          isToggled={isSelected}
          mkImageProps={CHECK}
          style={[styles.circle, isSelected && styles.selected, { left }]}
        />
      )}
      <View style={styles.content}>
        {children}
        {seen === false && <View style={[styles.newEntry, { left }]} />}
      </View>
    </View>
  );
  // Disabled buttons swallow mouse events in browsers, which would prevent swiping the row around it.
  if (disabled) return row;
  return (
    <HiTouch {...(hasCircle && asToggle(isSelected))} onPress={onPress}>
      {row}
    </HiTouch>
  );
});

const CHECK = { image: 'redCheckMark', style: { padding: 2.5 }, tintColor: 'white' } as const;

const styles = StyleSheet.create({
  circle: { borderColor: Colors.steel, borderWidth: 1, marginRight: 30 },
  content: { alignItems: 'flex-start', flexShrink: 1, justifyContent: 'center' },
  newEntry: { backgroundColor: Colors.red, borderRadius: 5, height: 10, position: 'absolute', width: 10 },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    paddingRight: DEFAULT_PAD_HORIZONTAL,
    paddingVertical: DEFAULT_PAD_VERTICAL,
  },
  selected: { backgroundColor: Colors.red },
});
