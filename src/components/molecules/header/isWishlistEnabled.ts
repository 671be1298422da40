import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';

/** Headers show the heart. The flag can change during a run, so it is read at every drawing. */
export const isWishlistEnabled = () => getIsFeatureFlagEnabled('enableWishlist');
