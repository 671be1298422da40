import { StyleSheet } from 'react-native';

import { MKButton } from '@/components/atoms/MKButton';
import { MKImage } from '@/components/atoms/MKImage';
import { cartTexts } from '@/localization/texts/cartTexts';
import { IOS } from '@/platform/device';
import { ButtonStyles } from '@/styles/buttons';

type Props = { isCollapsed: boolean; onPress: () => void };

const DOWN = { 0: { rotate: 180 }, 1: { rotate: 0 } };
const UP = { 0: { rotate: 0 }, 1: { rotate: 180 } };

/** Opens and closes a list of lines. */
export const CollapseButton = ({ isCollapsed, onPress }: Props) => (
  <MKButton
    aria-expanded={!isCollapsed}
    backgroundColor="white"
    containerStyle={ButtonStyles.redBorderVertical}
    onPress={onPress}
    renderSecondElement={() => (
      <MKImage
        animation={isCollapsed ? DOWN : UP}
        duration={250}
        image={IOS ? 'grayDownArrow' : 'blackAndroidDownArrow'}
        mLpx={8}
        resizeMode="contain"
        size={12}
        style={!isCollapsed && styles.up}
        tintColor="red"
        useAnimatable
      />
    )}
    text={cartTexts.cartDetails}
  />
);

/** A browser ends the animation with it. */
const styles = StyleSheet.create({ up: { transform: [{ rotate: '180deg' }] } });
