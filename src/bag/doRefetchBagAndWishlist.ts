import type { Operation } from '@/store/actions';

import { doFetchBagDetails } from './bag/operations';
import { deFetchWishlistData } from './wishlist/operations';

export const doRefetchBagAndWishlist = (): Operation => async dispatch => {
  await Promise.all([dispatch(doFetchBagDetails()), dispatch(deFetchWishlistData())]);
};
