import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import { selectSize } from '@/elementIds';
import { useIsSlow } from '@/hooks/timers';
import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';
import { IOS } from '@/platform/device';
import { Colors } from '@/styles/colors';

type Props = {
  disabled?: boolean;
  onPress?: () => void;
  isLoading: boolean;
  isSizeSelectorVisible?: boolean;
  /** The chosen size. */
  size?: string;
  productErrorMsg?: string;
};

/** Opens the sizes, or tries again to get them. */
export function SelectSizeButton({
  disabled,
  onPress,
  isLoading,
  isSizeSelectorVisible = false,
  size,
  productErrorMsg,
}: Props) {
  const isSlow = useIsSlow(isLoading);
  const renderContent = () => {
    if (isSlow) return <LoadingSpinner color="black" size="small" />;
    if (productErrorMsg) return <MKText bold text={shopPDPTexts.retry} textAlign="center" />;
    return (
      <>
        <MKView flexShrink={1}>
          <MKText
            adjustsFontSizeToFit
            numberOfLines={1}
            size={size ? 4 : 2}
            testID={selectSize.TEXT}
            text={shopPDPTexts.size}
          />
          <MKText adjustsFontSizeToFit numberOfLines={1} size={3} text={size} />
        </MKView>
        <TurningArrow isOpen={isSizeSelectorVisible} />
      </>
    );
  };
  return (
    <OpTouch
      aria-expanded={isSizeSelectorVisible}
      disabled={disabled}
      onPress={onPress}
      overrideOpacity
      style={[styles.button, (isSlow || !!productErrorMsg) && styles.centred]}
      testID={selectSize.BTN}>
      {renderContent()}
    </OpTouch>
  );
}

const OPENING = { 0: { rotate: 180 }, 1: { rotate: 0 } };
const CLOSING = { 0: { rotate: 0 }, 1: { rotate: 180 } };

/** Points up, to where the sheet will open, and down while it is open. */
function TurningArrow({ isOpen }: { isOpen: boolean }) {
  const [hasOpened, setHasOpened] = useState(isOpen);
  if (isOpen && !hasOpened) setHasOpened(true);
  return (
    <MKImage
      // The button itself says whether it is open.
      accessibilityLabel=""
      animation={hasOpened ? (isOpen ? OPENING : CLOSING) : undefined}
      image="grayDownArrow"
      resizeMode="contain"
      size={15}
      style={{ transform: [{ rotate: isOpen ? '0deg' : '180deg' }] }}
      tintColor="black"
      useAnimatable
    />
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: 48,
    columnGap: 4,
    paddingLeft: 4,
    paddingRight: 8,
    ...(IOS
      ? { borderColor: Colors.gray204s, borderRadius: 2, borderWidth: 1, flex: 0.8, marginRight: 5 }
      : // Room for the longest size.
        { width: 90 }),
  },
  centred: { justifyContent: 'center' },
});
