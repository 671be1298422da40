import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import type { IconName } from '@/assets/icons';
import { MKImage } from '@/components/atoms/MKImage';
import type { MKImageProps } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import type { OpTouchProps } from '@/components/atoms/OpTouch';
import { goBack } from '@/navigation/rootNavigation';
import { IOS } from '@/platform/device';
import { LARGE_HIT_SLOP } from '@/styles/buttons';
import { NAV_HORIZONTAL_PAD } from '@/styles/headers';

/** All ways back look the same. */
export const BACK_ARROW: IconName = IOS ? 'blackBackArrow' : 'androidBackArrow';

export const TEST_IDS = { navLeftElement: 'nav-left-element' } as const;

export interface NavLeftProps {
  hide?: boolean;
  disabled?: boolean;
  /** Goes back when absent. */
  onPress?: OpTouchProps['onPress'];
  hitSlop?: OpTouchProps['hitSlop'];
  style?: StyleProp<ViewStyle>;
  /** Shows a text in place of the picture. */
  mkTextProps?: MKTextProps;
  mkImageProps?: MKImageProps;
  icon?: IconName;
}

/** The element on the left of a header: a back arrow, unless told otherwise. */
export function NavLeftElement({
  hide,
  disabled,
  onPress,
  hitSlop = LARGE_HIT_SLOP,
  style,
  mkTextProps,
  mkImageProps,
  icon = BACK_ARROW,
}: NavLeftProps) {
  if (hide) return null;

  return (
    <OpTouch
      disabled={disabled}
      hitSlop={hitSlop}
      onPress={onPress ?? goBack}
      style={[styles.element, style]}
      testID={TEST_IDS.navLeftElement}>
      {mkTextProps ? (
        <MKText allowFontScaling={false} {...mkTextProps} />
      ) : (
        <MKImage {...mkImageProps} image={icon} resizeMode="contain" size={mkImageProps?.size ?? 20} />
      )}
    </OpTouch>
  );
}

/** A header-left renderer for screens whose left element differs. */
export const makeNavLeftElement = (props: NavLeftProps) => () => <NavLeftElement {...props} />;

const styles = StyleSheet.create({ element: { marginLeft: NAV_HORIZONTAL_PAD } });
