import { constants } from '@/api/constants';
import { request } from '@/api/request';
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
  await request({
    name: 'putSubscriptionToBackInStock',
    method: 'PUT',
    path: constants.url_paths.marketing.subscriptions,
    body: { customerId, topics: [topic] },
  });
}
