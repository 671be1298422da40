import { FlashBanner } from '@/components/molecules/overlays/FlashBanner';

import { useCheckoutContext } from './CheckoutProvider';
import { actionSetFlashBanner } from './checkoutReducer';

/** What the steps have to say. It stays when the shopper goes on to another step. */
export function StepBanner() {
  const { checkoutState, dispatch } = useCheckoutContext();
  const hide = () => dispatch(actionSetFlashBanner({ visible: false, text: '' }));
  return <FlashBanner {...checkoutState.flashBannerProps} hideBanner={hide} useDefaultPaddingV />;
}
