import { constants } from '@/api/constants';
import { createOVCInstance } from '@/api/createOVCInstance';
import { refuseErrorBody } from '@/api/errors/refuseErrorBody';
import { getPlatformHeaders } from '@/api/getPlatformHeaders';
import { getCatalogRegion } from '@/localization/locale';
import { fetchCountrySettings } from '@/ovcConfig/requests';

type Subscription = { customerId: number; productId: number; size: string; scale: string; email: string };

/** Has the platform write to the address when this size of the product can be bought again. */
export async function putSubscriptionToBackInStock({
  customerId,
  productId,
  size,
  scale,
  email,
}: Subscription) {
  const { platformId } = await fetchCountrySettings(getCatalogRegion());
  const topic = {
    type: 'BackInStock',
    specification: { productId, countryId: platformId, size, scale },
    channels: [{ platform: 'email', address: email, source: 'BackInStockProductPage', active: true }],
  };
  const response = await createOVCInstance({ functionName: 'putSubscriptionToBackInStock' }).put(
    constants.url_paths.marketing.subscriptions,
    { customerId, topics: [topic] },
    { headers: getPlatformHeaders() },
  );
  return refuseErrorBody(response);
}
