import { FlashBanner } from '@/components/molecules/overlays/FlashBanner';

import { useCheckoutContext } from './CheckoutProvider';
import { actionSetFlashBanner } from './checkoutReducer';

/** The message of the checkout's steps. It stays visible when the shopper moves to another step. */
export function useStepBanner() {
  const { checkoutState, dispatch } = useCheckoutContext();
  const { text, visible } = checkoutState.flashBannerProps;
  return {
    text,
    visible,
    // The text stays while the banner slides away.
    hideBanner: () => dispatch(actionSetFlashBanner({ visible: false, text })),
  };
}

export const StepBanner = () => <FlashBanner {...useStepBanner()} useDefaultPaddingV />;
