import { constants } from '@/api/constants';
import { getLocalizationHeaders } from '@/localization/locale';

import type { ProductPage } from '../requests/fetchListing';
import { cleanSlug } from '../requests/cleanSlug';
import { getFromPlatform } from '../requests/getFromPlatform';

/** A page of the products that the shop has put together. It also has all that a listing tells. */
export type ProductSetPage = { id: number; name: string; products?: ProductPage; [field: string]: unknown };

export type SetParams = {
  pageIndex?: number;
  pageSize?: number | string;
  sort?: string;
  [param: string]: unknown;
};

/** A link to a set may bring filters along, in the way of a web address. */
const getLinkedParams = (slug: string | number) =>
  Object.fromEntries(new URLSearchParams(/\?([^#]*)/.exec(String(slug))?.[1]));

export async function fetchSet(slugOrId: string | number, params: SetParams = {}): Promise<ProductSetPage> {
  const linked = getLinkedParams(slugOrId);
  return getFromPlatform<ProductSetPage>('fetchSet', constants.url_paths.sets(cleanSlug(slugOrId)), {
    params: {
      ...linked,
      ...params,
      pageSize: params.pageSize ?? 10,
      sort: params.sort ?? linked.sort ?? 'ranking',
    },
    headers: { ...constants.headers.host, ...getLocalizationHeaders() },
  });
}
