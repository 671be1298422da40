import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { commonTexts } from '@/localization/texts/commonTexts';
import { createTextTable } from '@/localization/textTable';
import { ButtonStyles } from '@/styles/buttons';

import { useRootNavigation } from '../../screenNavigation';

const standInTexts = createTextTable(
  () => ({ notReady: 'This page is not ready yet.' }),
  () => ({ notReady: '此页面尚未完成。' }),
);

export function StandInScreen() {
  const { goBack } = useRootNavigation();
  return (
    <MKContainer alignItems="center" justifyContent="center" useDefaultPadX>
      <MKText color="gray101s" text={standInTexts.notReady} textAlign="center" />
      <MKButton
        backgroundColor="white"
        containerStyle={[ButtonStyles.full, ButtonStyles.redBorder]}
        mTpx={24}
        onPress={() => goBack()}
        text={commonTexts.goBack}
      />
    </MKContainer>
  );
}
