import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { accountScreenTexts } from '@/localization/texts/accountScreenTexts';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { useRegisteredProfile } from '@/session/hooks';
import { ButtonStyles } from '@/styles/buttons';

import { MKTappableRow } from './MKTappableRow';

/** The account tab's unit of white space. */
export const SPACING = 16;

const USER_INFO_STYLE = { marginBottom: SPACING, marginTop: 2 * SPACING, paddingHorizontal: 0 };

/** Who is signed in, and the way to change it. */
export function UserInfo() {
  const { navigate } = useRootNavigation();
  const profile = useRegisteredProfile();

  const edit = () => {
    performLayoutAnimation();
    navigate('EditAccountScreen');
  };
  return (
    <MKTappableRow onPress={edit} style={USER_INFO_STYLE}>
      <MKView flexShrink={1}>
        <MKText bold hOrP="h" size={5} text={profile?.name} />
        <MKText color="gray101s" mTpx={4} text={profile?.email} />
      </MKView>
    </MKTappableRow>
  );
}

/** For guests. */
export const LoginInvitation = ({ onPress }: { onPress: () => void }) => (
  <MKView mBpx={SPACING} mTpx={2 * SPACING}>
    <MKText color="gray101s" text={accountScreenTexts.loginBody} textAlign="center" />
    <MKButton
      containerStyle={ButtonStyles.full}
      mTpx={SPACING}
      onPress={onPress}
      text={accountScreenTexts.button}
    />
  </MKView>
);
