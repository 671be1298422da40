import { useRef } from 'react';
import type { ReactNode } from 'react';
import type { ScrollViewInstance } from 'react-native';

import { MKButton } from '@/components/atoms/MKButton';
import type { MKButtonProps } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { KeyboardAvoidingScrollView } from '@/components/molecules/form/KeyboardAvoidingScrollView';
import { useFnAfterValueHasChanged } from '@/hooks/valueChanges';
import { useKeyboardVisibility } from '@/hooks/useKeyboardVisibility';

import { useCheckoutState } from '../state/CheckoutProvider';
import { StepBanner } from '../state/StepBanner';
import { OrderTotals } from '../totals/OrderTotals';

type Props = {
  /** Where the bill goes. */
  email: string;
  continueProps: MKButtonProps;
  testID?: string;
  /** Another form is shown from its beginning. */
  formType?: string;
  /** What lies over the page. */
  overlays: ReactNode;
  children: ReactNode;
};

/** The page around an address form: the order's totals scroll with it, and its button makes way for the keyboard. */
export function AddressStepPage({ email, continueProps, testID, formType, overlays, children }: Props) {
  const page = useRef<ScrollViewInstance>(null);
  useFnAfterValueHasChanged(formType, () => page.current?.scrollTo({ y: 0, animated: false }));
  const { checkoutData, isLoading } = useCheckoutState();
  const isKeyboardVisible = useKeyboardVisibility();
  return (
    <MKContainer testID={testID}>
      <StepBanner />
      <KeyboardAvoidingScrollView keyboardShouldPersistTaps="handled" ref={page}>
        {children}
        <OrderTotals
          arePromoActionsDisabled={isLoading}
          checkoutId={checkoutData?.id}
          dataSource={checkoutData}
          email={email}
        />
      </KeyboardAvoidingScrollView>
      {!isKeyboardVisible && <MKButton {...continueProps} useBottomDefaults />}
      {overlays}
    </MKContainer>
  );
}
