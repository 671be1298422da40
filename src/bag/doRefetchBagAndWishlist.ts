import type { Operation } from '@/store/actions';

import { doFetchBagDetails } from './bag/operations/doFetchBagDetails';
import { deFetchWishlistData } from './wishlist/operations/deFetchWishlistData';

export const doRefetchBagAndWishlist = (): Operation => async dispatch => {
  await Promise.all([dispatch(doFetchBagDetails()), dispatch(deFetchWishlistData())]);
};
