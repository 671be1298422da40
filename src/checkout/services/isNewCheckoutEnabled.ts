import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { getCatalogRegion } from '@/localization/locale';

/** Which of the two checkouts a shopper gets. The new one knows only American addresses. */
export const isNewCheckoutEnabled = (): boolean =>
  getIsFeatureFlagEnabled('enableNewCheckout') && getCatalogRegion() === 'US';
