import { useSetAlertProps } from '@/components/organisms/alert/hooks';
import { useFnAfterValueBecomesTruthy } from '@/hooks/useFnAfterValueBecomesTruthy';
import { errorTexts } from '@/localization/texts/errorTexts';

import { useResetWishlistItemError, useWishlistItemDetails } from './hooks';

/** Tells the shopper when a product could not be put into the wishlist, or taken out. */
export function useWishlistFailureAlert(productId: number): void {
  const { error } = useWishlistItemDetails(productId);
  const setAlertProps = useSetAlertProps();
  const resetError = useResetWishlistItemError();
  useFnAfterValueBecomesTruthy(error, () =>
    setAlertProps({ ...errorTexts.wishlistGenericError, onRequestClose: () => resetError(productId) }),
  );
}
