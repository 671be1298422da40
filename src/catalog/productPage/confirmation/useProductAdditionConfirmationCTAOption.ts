import { DY_Selectors } from '@/analytics/personalisation/types';
import { queryClient } from '@/api/queryClient';

/** A campaign may leave the way to the bag out. It was asked for when the app started. */
export function useProductAdditionConfirmationCTAOption() {
  const option = queryClient.getQueryData<string | null>([DY_Selectors.Checkout_Popup]);
  return { shouldShowViewCartCTAOnPopup: !option || option === 'viewCart' };
}
