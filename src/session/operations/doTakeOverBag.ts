import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { doMergeBagAndWishlist } from '@/bag/doMergeBagAndWishlist';
import { doRefetchBagAndWishlist } from '@/bag/doRefetchBagAndWishlist';
import type { Operation } from '@/store/actions';

type Owner = { bagId: string; wishlistId: string };

/**
 * Brings the bag and the wishlist of a guest to whoever has taken the guest's place. A failure is only reported, under
 * the operation's name.
 */
export const doTakeOverBag =
  (
    guest: Owner,
    { bagId: targetBagId, wishlistId: targetWishlistId }: Owner,
    operationName: string,
  ): Operation =>
  async dispatch => {
    const source = { sourceBagId: guest.bagId, sourceWishlistId: guest.wishlistId };
    try {
      await dispatch(doMergeBagAndWishlist({ ...source, targetBagId, targetWishlistId }));
    } catch (error) {
      bugsnagHandleError({ error, customMessage: `${operationName} - doMergeBagAndWishlist` });
      await dispatch(doRefetchBagAndWishlist());
    }
  };
