import { getStringFlagValue } from '@/featureFlags/flags';

import { CartInfoAccordion } from './CartInfoAccordion';
import { WishlistHorizontalScroller } from './WishlistHorizontalScroller';
import type { WishlistHorizontalScrollerProps } from './WishlistHorizontalScroller';

type Props = WishlistHorizontalScrollerProps & { bagHasItems: boolean };

/** What follows the bag. A remote flag decides on the order. */
export function InfoAccordionAndWishList({ bagHasItems, ...wishlistProps }: Props) {
  const isInfoLast = getStringFlagValue('cartInfoAccordionPlacement') === 'bottom';
  return (
    <>
      {bagHasItems && !isInfoLast && <CartInfoAccordion />}
      <WishlistHorizontalScroller {...wishlistProps} />
      {bagHasItems && isInfoLast && <CartInfoAccordion />}
    </>
  );
}
