import { useState } from 'react';

import { useBagCount } from '@/bag/hooks';
import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { loginModal } from '@/elementIds';
import { loginModalTexts } from '@/localization/texts/loginModalTexts';
import { DEFAULT_PAD_VERTICAL } from '@/styles/layout';

type Props = { isLoading: boolean; onRequestClose: () => void; onContinue?: () => void };

/** Continues to the checkout without an account. Hidden for an empty bag. */
export function GuestSection({ isLoading, onRequestClose, onContinue }: Props) {
  // Read once when the modal opens, because the bag is briefly empty during a login.
  const [bagCount] = useState(useBagCount());
  if (bagCount === 0) return null;

  const continueAsGuest = () => {
    onRequestClose();
    onContinue?.();
  };
  return (
    <MKView mTpx={2.5 * DEFAULT_PAD_VERTICAL}>
      <MKText accessibilityRole="header" bold text={loginModalTexts.newToMKTitle} />
      <MKText color="gray101s" mTpx={8} size={3} text={loginModalTexts.quickCheckout} />
      <MKButton
        disabled={isLoading}
        mTpx={DEFAULT_PAD_VERTICAL}
        onPress={continueAsGuest}
        testID={loginModal.GUEST_CONTINUE_BTN}
        text={loginModalTexts.guestContinue}
      />
    </MKView>
  );
}
