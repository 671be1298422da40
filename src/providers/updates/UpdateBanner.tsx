import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { MKButton } from '@/components/atoms/MKButton';
import { MKView } from '@/components/atoms/MKView';
import { FlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { codePushTexts } from '@/localization/texts/codePushTexts';
import { ButtonStyles } from '@/styles/buttons';
import { DEFAULT_PAD_VERTICAL } from '@/styles/layout';
import { FLASH_BANNER_PTEXT } from '@/styles/typeScales';

type Props = { visible: boolean; onRestart: () => void; onDismiss: () => void };

const TIMEOUT = 50000;
const TEXT_PROPS = { ...FLASH_BANNER_PTEXT, mBpx: 15 };

/** Offers a restart into a new version; a tap beside the buttons means later. */
export function UpdateBanner({ visible, onRestart, onDismiss }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <FlashBanner
      hideBanner={onDismiss}
      mkTextProps={TEXT_PROPS}
      style={{ paddingTop: top + DEFAULT_PAD_VERTICAL, paddingBottom: DEFAULT_PAD_VERTICAL }}
      text={codePushTexts.flashBanner}
      timeout={TIMEOUT}
      visible={visible}>
      <MKView flexDirection="row" width="100%">
        <MKButton
          containerStyle={ButtonStyles.fullFlex}
          mRpx={10}
          onPress={onRestart}
          text={codePushTexts.restartNow}
        />
        <MKButton
          backgroundColor="white"
          containerStyle={[ButtonStyles.fullFlex, ButtonStyles.redBorder]}
          onPress={onDismiss}
          text={codePushTexts.dismiss}
        />
      </MKView>
    </FlashBanner>
  );
}
