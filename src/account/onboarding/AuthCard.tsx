import { StatusBar, StyleSheet, View } from 'react-native';

import type { IconName } from '@/assets/icons';
import type { ImageName } from '@/assets/images';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKImage } from '@/components/atoms/MKImage';
import type { MKImageProps } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { useBusy } from '@/hooks/useBusy';
import { ButtonStyles } from '@/styles/buttons';
import { convertWidth, tallDeviceHeight } from '@/styles/dimensions';
import { ImageStyles } from '@/styles/pictures';

import { SlideCounter } from './SlideCounter';

type Props = {
  topImageSource: ImageName;
  iconSource: IconName;
  mkImageProps?: Pick<MKImageProps, 'size' | 'dimensions'>;
  title: string;
  body: string;
  buttonText: string;
  /** The button shows that it is busy until the operation has ended. */
  onPress: () => void | Promise<void>;
  /** Keeps the button busy after `onPress` has finished. */
  isWaiting?: boolean;
  /** The second button needs both. */
  buttonText2?: string;
  onPress2?: () => void;
  slideNum: number;
  testID: string;
};

/** The phone's clock and battery stand dark on these. */
const LIGHT_PICTURES = new Set<ImageName>(['authLocationHero', 'authAccountHero']);

const ICON = { dimensions: { width: convertWidth(33), height: convertWidth(40) } };

/** One onboarding slide, with a picture, a text and up to two buttons. */
export function AuthCard({
  topImageSource,
  iconSource,
  mkImageProps = ICON,
  title,
  body,
  buttonText,
  onPress,
  isWaiting = false,
  buttonText2,
  onPress2,
  slideNum,
  testID,
}: Props) {
  const [isBusy, handlePress] = useBusy(async () => onPress());
  const hasSecondButton = !!(buttonText2 && onPress2);
  return (
    <MKContainer testID={testID}>
      <StatusBar barStyle={LIGHT_PICTURES.has(topImageSource) ? 'dark-content' : 'light-content'} />
      <MKScrollView contentContainerStyle={styles.page}>
        <MKImage image={topImageSource} resizeMode="cover" style={[ImageStyles.authTopImage, styles.hero]} />
        <View style={styles.column}>
          <MKImage image={iconSource} resizeMode="contain" {...mkImageProps} />
          <MKText
            hOrP="h"
            mTpx={convertWidth(20)}
            size={tallDeviceHeight ? 5 : 7}
            text={title}
            textAlign="center"
          />
          <MKText color="gray101s" mTpx={12} size={tallDeviceHeight ? 2 : 3} text={body} textAlign="center" />
          <View style={styles.buttons}>
            <MKButton
              disabled={isBusy || isWaiting}
              disableType="spin"
              onPress={() => void handlePress()}
              style={hasSecondButton ? styles.mainButton : styles.onlyButton}
              testID={`${testID}-btn-1`}
              text={buttonText}
              useDefaults
            />
            {hasSecondButton && (
              <MKButton
                backgroundColor="white"
                onPress={onPress2}
                style={[ButtonStyles.redBorder, styles.secondButton]}
                testID={`${testID}-btn-2`}
                text={buttonText2}
                useDefaults
              />
            )}
          </View>
          <SlideCounter slideNum={slideNum} testID={`${testID}-screen-num`} />
        </View>
      </MKScrollView>
    </MKContainer>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  // Large letters and low windows leave less room for the picture. Of what is free it takes nearly all, up to its height.
  hero: {
    flexBasis: 0,
    flexGrow: 1000,
    height: 'auto',
    maxHeight: convertWidth(280),
    minHeight: convertWidth(64),
  },
  column: { alignItems: 'center', flexGrow: 1, padding: convertWidth(20) },
  buttons: {
    columnGap: 10,
    flexDirection: 'row',
    marginTop: 'auto',
    paddingTop: convertWidth(20),
    width: '100%',
  },
  onlyButton: { flex: 1 },
  mainButton: { flex: 3 },
  secondButton: { flex: 1 },
});
