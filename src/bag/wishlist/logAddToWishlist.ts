import { firebaseAnalytics } from '@/analytics/firebaseAnalytics';
import { safelyLogFirebase } from '@/analytics/safelyLogFirebase';
import { getFirebasePDPItemEventParams } from '@/catalog/analytics/itemParams';
import type { Product } from '@/catalog/model/types';
import { logBranchEvent } from '@/platform/deepLinks';

export const logAddToWishlist = (product: Product): Promise<void> =>
  safelyLogFirebase(async () => {
    const params = getFirebasePDPItemEventParams(product);
    const [{ item_name: name, item_id: id, item_brand: brand }] = params.items;
    logBranchEvent({ eventName: 'AddToWishlist', params: { customData: { name, id, brand } } }).catch(
      () => undefined,
    );
    await firebaseAnalytics.logAddToWishlist(params);
  }, 'logAddToWishlist');
