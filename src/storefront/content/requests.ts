import { constants } from '@/api/constants';
import type { Query } from '@/api/query';
import { request } from '@/api/request';
import { unread } from '@/api/shapes';
import { getLanguageCodeForContentAPI, getLocalizationHeaders } from '@/localization/locale';

import type { ContentSearchResponse } from './types';

/** The content service takes the region as a parameter only. */
const searchContent = (name: string, query: Query, headers = {}) =>
  request({
    name,
    path: constants.url_paths.content.search,
    query,
    headers,
    answer: unread<ContentSearchResponse>(),
  });

/** Reads what the editors have published, such as `{ codes: ['mobile-home-v2'] }`. */
export const fetchContent = (params: Query = {}) =>
  searchContent('fetchContent', {
    ...params,
    environmentCode: constants.environmentCode,
    'target.language': getLanguageCodeForContentAPI(),
  });

/** Reads the attributes of products, an entry for each; `codes` are the products' ids. */
export const fetchProductAttributeContent = (params: Query) =>
  searchContent(
    'fetchProductAttributeContent',
    { spaceCode: 'mk_products', 'target.language': getLanguageCodeForContentAPI().toLowerCase(), ...params },
    getLocalizationHeaders(),
  );
