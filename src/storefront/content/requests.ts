import { constants } from '@/api/constants';
import { createOVCInstance } from '@/api/createOVCInstance';
import { getLanguageCodeForContentAPI, getLocalizationHeaders } from '@/localization/locale';

import type { ContentSearchResponse } from './types';

type ContentParams = Record<string, string | number | readonly (string | number)[]>;

/** A list goes as one parameter. Codes come from links, so each is encoded before the commas are put between. */
export const serializeContentParams = (params: ContentParams): string =>
  Object.entries(params)
    .map(([key, value]) => `${encodeURIComponent(key)}=${[value].flat().map(encodeURIComponent).join(',')}`)
    .join('&');

async function searchContent(functionName: string, params: ContentParams, headers = {}) {
  const { data } = await createOVCInstance({ functionName }).get<ContentSearchResponse>(
    constants.url_paths.content.search,
    {
      params,
      paramsSerializer: { serialize: serializeContentParams },
      headers: { ...constants.headers.json, ...headers },
    },
  );
  return data;
}

/** Reads what the editors have published, such as `{ codes: ['mobile-home-v2'] }`. */
export const fetchContent = (params: ContentParams = {}) =>
  searchContent('fetchContent', {
    ...params,
    environmentCode: constants.environmentCode,
    'target.language': getLanguageCodeForContentAPI(),
  });

/** Reads the attributes of products, an entry for each; `codes` are the products' ids. */
export const fetchProductAttributeContent = (params: ContentParams) =>
  searchContent(
    'fetchProductAttributeContent',
    { spaceCode: 'mk_products', 'target.language': getLanguageCodeForContentAPI().toLowerCase(), ...params },
    getLocalizationHeaders(),
  );
