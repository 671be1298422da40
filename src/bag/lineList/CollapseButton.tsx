import { useState } from 'react';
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
export function CollapseButton({ isCollapsed, onPress }: Props) {
  const [wasPressed, setWasPressed] = useState(false);
  const turn = isCollapsed ? DOWN : UP;
  return (
    <MKButton
      aria-expanded={!isCollapsed}
      backgroundColor="white"
      containerStyle={ButtonStyles.redBorderVertical}
      onPress={() => {
        setWasPressed(true);
        onPress();
      }}
      renderSecondElement={() => (
        <MKImage
          animation={wasPressed ? turn : undefined}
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
}

/** Before and after the arrow turns. */
const styles = StyleSheet.create({ up: { transform: [{ rotate: '180deg' }] } });
