import type { ReactNode } from 'react';

import { MKImage } from '@/components/atoms/MKImage';
import { OpTouch } from '@/components/atoms/OpTouch';
import type { OpTouchProps } from '@/components/atoms/OpTouch';
import { IOS } from '@/platform/device';
import { asToggle } from '@/platform/toggle';
import { SharedStyles } from '@/styles/layout';

import { CheckMark } from './CheckMark';
import { RadioCircle } from './RadioCircle';

export const TEST_IDS = { checkmark: 'MKSelectableRowcheckmark' } as const;

export interface MKSelectableRowProps<Item> extends Omit<OpTouchProps, 'onPress'> {
  item?: Item;
  onPress: (item: Item) => void;
  isSelected?: boolean;
  /** Any other type is a radio circle. */
  toggleType?: 'checkbox' | 'checkmark' | (string & {});
  togglePosition?: 'left' | 'right' | 'top-right';
  /** The toggle that is usual on the platform, whatever `toggleType` says. */
  useSystemDefaultToggle?: boolean;
  showWhenNotSelected?: boolean;
  /** False for a row with touchables of its own: then only its toggle is a button for screen readers. */
  accessible?: boolean;
  children?: ReactNode;
}

/** A row that can be chosen, with a mark that tells whether it is. */
export function MKSelectableRow<Item>({
  item,
  onPress,
  isSelected = false,
  toggleType,
  togglePosition = 'right',
  useSystemDefaultToggle,
  showWhenNotSelected,
  disabled,
  accessible,
  style,
  children,
  ...rest
}: MKSelectableRowProps<Item>) {
  const select = () => onPress(item as Item);

  const renderToggle = () => {
    if (!isSelected && !showWhenNotSelected) return null;
    if (useSystemDefaultToggle && IOS) return <MKImage image="redCheckMark" size={16} />;
    if (!useSystemDefaultToggle && toggleType === 'checkbox') return <CheckMark isToggled={isSelected} />;
    if (!useSystemDefaultToggle && toggleType === 'checkmark') {
      return <MKImage image="redCheckMark" mLpx={20} size={12} testID={TEST_IDS.checkmark} />;
    }
    return (
      <RadioCircle
        disabled={disabled}
        isToggled={isSelected}
        onPress={accessible === false ? select : undefined}
      />
    );
  };
  const isCheckmark = toggleType === 'checkmark';
  const state = rest.accessibilityRole === 'radio' ? { 'aria-checked': isSelected } : asToggle(isSelected);

  return (
    <OpTouch
      {...rest}
      {...(accessible !== false && state)}
      accessible={accessible}
      alignItems={togglePosition === 'top-right' ? 'flex-start' : 'center'}
      backgroundColor={isSelected && isCheckmark ? 'white248s' : 'white'}
      disabled={!!disabled}
      justifyContent={isCheckmark || togglePosition === 'left' ? 'flex-start' : 'space-between'}
      onPress={select}
      style={[SharedStyles.flexRowWrap, style]}>
      {togglePosition === 'left' && renderToggle()}
      {children}
      {(togglePosition === 'right' || togglePosition === 'top-right') && renderToggle()}
    </OpTouch>
  );
}
