import { cartTexts } from '@/localization/texts/cartTexts';
import { useCMSSiteKeys } from '@/ovcConfig/siteKeys';

import { useBagCount } from '../hooks';

/** An add button refuses what would go beyond the limit; the bag itself, what has gone beyond it. */
export function useIsCartItemLimitActiveAndCartExceedsLimit({
  isAddToCartButton,
}: {
  isAddToCartButton: boolean;
}) {
  const { cartItemLimit } = useCMSSiteKeys();
  const count = useBagCount();
  const limit = Number(cartItemLimit);
  // Whatever else is typed there limits nothing.
  const isExceeded = Number.isInteger(limit) && limit > 0 && count > (isAddToCartButton ? limit - 1 : limit);
  return {
    isCartItemLimitActiveAndCartExceedsLimit: isExceeded,
    cartExceedsLimitText: isExceeded
      ? cartTexts.formatString(cartTexts.cartLimitAlert, { itemsLimit: limit })
      : '',
  };
}
