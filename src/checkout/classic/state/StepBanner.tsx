import { FlashBanner } from '@/components/molecules/overlays/FlashBanner';

import { useCheckoutContext } from './CheckoutProvider';
import { actionSetFlashBanner } from './checkoutReducer';

/** What the steps have to say. It stays when the shopper goes on to another step. */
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
