import { getWishlistId } from '@/session/slices/profile';

import { createPlatformRecord } from '../createPlatformRecord';
import { fetchWishlist } from './requests';

export const platformWishlist = createPlatformRecord({
  name: 'fetch-wishlist',
  getId: getWishlistId,
  fetch: fetchWishlist,
});
