import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { HiTouch } from '@/components/atoms/HiTouch';
import { MKImage } from '@/components/atoms/MKImage';
import type { MKImageProps } from '@/components/atoms/MKImage';
import { OpTouch } from '@/components/atoms/OpTouch';
import { Colors } from '@/styles/colors';
import { BORDER_COLOR, DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';
import { IconStyles } from '@/styles/pictures';

export interface AccordionParentRowProps {
  children?: ReactNode;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** "highlight" shows an underlay while pressed, "opacity" dims the row. */
  touchableType?: 'highlight' | 'opacity';
  isExpandable?: boolean;
  isExpanded?: boolean;
  /** Laid over the plus or minus sign's own properties. */
  rightIconProps?: MKImageProps;
}

/** A row that can open: it ends in a plus sign, or a minus sign while it is open. */
export function AccordionParentRow({
  children,
  onPress,
  style,
  touchableType = 'highlight',
  isExpandable = false,
  isExpanded = false,
  rightIconProps,
}: AccordionParentRowProps) {
  const Touchable = touchableType === 'opacity' ? OpTouch : HiTouch;
  return (
    <Touchable
      aria-expanded={isExpandable ? isExpanded : undefined}
      onPress={onPress}
      style={[styles.row, style]}>
      {children}
      {isExpandable && (
        <MKImage
          image={isExpanded ? 'minus' : 'plus'}
          // An iPhone cuts off what "center" doesn't find room for.
          resizeMode="contain"
          style={isExpanded ? IconStyles.minusIcon : IconStyles.plusIcon}
          tintColor="black19s"
          {...rightIconProps}
        />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    backgroundColor: Colors.white,
    borderBottomColor: BORDER_COLOR,
    borderBottomWidth: 1,
    columnGap: 10,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: DEFAULT_PAD_HORIZONTAL,
    paddingVertical: 12,
    width: '100%',
    zIndex: 2,
  },
});
