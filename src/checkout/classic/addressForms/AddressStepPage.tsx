import { useRef } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { ScrollViewInstance } from 'react-native';

import { OrderTotals } from '@/checkout/summary/OrderTotals';
import { MKButton } from '@/components/atoms/MKButton';
import type { MKButtonProps } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { KeyboardAvoidingScrollView } from '@/components/molecules/form/KeyboardAvoidingScrollView';
import { inertProps } from '@/components/molecules/overlays/layers';
import { useFnAfterValueHasChanged } from '@/hooks/valueChanges';
import { useKeyboardVisibility } from '@/hooks/useKeyboardVisibility';

import { useCheckoutState } from '../state/CheckoutProvider';
import { StepBanner } from '../state/StepBanner';
import { PromoCodeRows } from '../totals/PromoCodeRows';

type Props = {
  /** The billing e-mail address, for `PromoCodeRows`. */
  email: string;
  continueProps: MKButtonProps;
  testID?: string;
  /** The page scrolls to its top when this changes. */
  formType?: string;
  /** Pickers and windows, rendered above the page. */
  overlays: ReactNode;
  children: ReactNode;
};

/**
 * The page around an address form, with the order's totals below it. The button is hidden while the keyboard is open.
 */
export function AddressStepPage({ email, continueProps, testID, formType, overlays, children }: Props) {
  const page = useRef<ScrollViewInstance>(null);
  useFnAfterValueHasChanged(formType, () => page.current?.scrollTo({ y: 0, animated: false }));
  const { checkoutData, isLoading, isPromoLoading } = useCheckoutState();
  /** What is typed meanwhile would be lost. */
  const isSending = !!checkoutData && isLoading && !isPromoLoading;
  const isKeyboardVisible = useKeyboardVisibility();
  return (
    <MKContainer testID={testID}>
      <StepBanner />
      <KeyboardAvoidingScrollView keyboardShouldPersistTaps="handled" ref={page}>
        <View {...inertProps(isSending)}>{children}</View>
        {checkoutData && (
          <OrderTotals dataSource={checkoutData}>
            <PromoCodeRows checkout={checkoutData} email={email} />
          </OrderTotals>
        )}
      </KeyboardAvoidingScrollView>
      {!isKeyboardVisible && <MKButton {...continueProps} useBottomDefaults />}
      {overlays}
    </MKContainer>
  );
}
