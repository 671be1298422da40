import { CNPrivacyTACModal } from '@/components/organisms/modals/CNPrivacyTACModal';
import { useSetUserFlag, useSetUserOnboardingFlag } from '@/session/hooks';

type Props = { isOpen: boolean; onAgree: () => void; onClose: () => void };

/** Asks for the agreement to the terms, and keeps the answer. */
export function Consent({ isOpen, onAgree, onClose }: Props) {
  const setUserFlag = useSetUserFlag();
  const setOnboardingFlag = useSetUserOnboardingFlag();

  const agree = () => {
    setUserFlag('hasAcceptedPrivacyTOC');
    setOnboardingFlag('hasPromptedPrivacyTOC');
    onClose();
    onAgree();
  };
  const disagree = () => {
    setOnboardingFlag('hasPromptedPrivacyTOC');
    onClose();
  };
  return (
    <CNPrivacyTACModal
      onAgreePress={agree}
      onDisagreePress={disagree}
      onRequestClose={onClose}
      visible={isOpen}
    />
  );
}
