import { View } from 'react-native';
import type { ColorValue } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { SafeAreaViewProps } from 'react-native-safe-area-context';

import { FootMark } from '@/components/atoms/PageEnd';
import { useBottomInset } from '@/hooks/useBottomInset';
import { IOS } from '@/platform/device';
import { Colors } from '@/styles/colors';
import { getQuickStylesFromProps } from '@/styles/createStyle';

interface MKBottomButtonContainerProps extends SafeAreaViewProps {
  padding?: number;
  /** A colour value, not a name. */
  backgroundColor?: ColorValue;
  hideBorder?: boolean;
}

const BOTTOM_EDGE = ['bottom'] as const;

/** A bar for buttons at the foot of a screen, clear of the strip that belongs to the phone. */
export function MKBottomButtonContainer({
  children,
  padding = 16,
  backgroundColor,
  hideBorder = false,
  style,
  ...rest
}: MKBottomButtonContainerProps) {
  const inset = useBottomInset();
  const barStyle = {
    borderColor: Colors.white238s,
    borderTopWidth: hideBorder ? 0 : 1,
    padding,
    // Android can have buttons of its own in the strip.
    paddingBottom: IOS && inset > 0 ? 0 : padding,
  };
  return (
    <SafeAreaView {...rest} edges={BOTTOM_EDGE} style={[style, getQuickStylesFromProps({ backgroundColor })]}>
      <FootMark />
      <View style={barStyle}>{children}</View>
    </SafeAreaView>
  );
}
