import { MKButton } from '@/components/atoms/MKButton';
import { MKModal } from '@/components/organisms/modals/MKModal';
import { cnPrivacyTACModalTexts } from '@/localization/texts/cnPrivacyTACModalTexts';
import { useSetUserFlag, useSetUserOnboardingFlag } from '@/session/flags/hooks';

type Props = { isOpen: boolean; onAgree: () => void; onClose: () => void };

/** TEMPORARY until the kit's modal is there. */
export function Consent({ isOpen, onAgree, onClose }: Props) {
  const setUserFlag = useSetUserFlag();
  const setOnboardingFlag = useSetUserOnboardingFlag();
  return (
    <MKModal onRequestClose={onClose} visible={isOpen}>
      <MKButton
        onPress={() => {
          setUserFlag('hasAcceptedPrivacyTOC');
          setOnboardingFlag('hasPromptedPrivacyTOC');
          onClose();
          onAgree();
        }}
        text={cnPrivacyTACModalTexts.agree}
      />
      <MKButton
        onPress={() => {
          setOnboardingFlag('hasPromptedPrivacyTOC');
          onClose();
        }}
        text={cnPrivacyTACModalTexts.disagree}
      />
    </MKModal>
  );
}
