import { notFound } from '../../errors.ts';
import type { Router, SandboxRequest } from '../../router.ts';
import { PRODUCTS } from '../data/products.ts';
import { findSet } from '../data/sets.ts';
import { filterProducts, parameterOfSlug } from './filter.ts';
import { listingPage } from './page.ts';

export const registerListings = (router: Router): void => {
  router.get('/commerce/v1/listing', request => list(request, []));
  router.get('/commerce/v1/listing/*', request => list(request, request.params['*'].split('/')));

  router.get('/commerce/v1/sets/:slugOrId', ({ params, query, locale, origin }) => {
    const set = findSet(params.slugOrId);
    if (!set) throw notFound('The set');
    const page = listingPage({
      products: set.products,
      query,
      openedWith: query,
      locale,
      origin,
      pageSize: 10,
      baseUrl: `/sets/${set.slug}`,
    });
    return { id: set.id, name: locale.language === 'zh-CN' ? set.chineseName : set.name, ...page };
  });
};

/** Each piece of the path narrows the list as a parameter would; the query then narrows what is left. */
const list = ({ query, locale, origin }: SandboxRequest, slugs: string[]): unknown => {
  const fixed = new URLSearchParams();
  for (const slug of slugs) {
    const parameter = parameterOfSlug(slug);
    if (!parameter) throw notFound('The listing');
    fixed.append(...parameter);
  }
  return listingPage({
    products: filterProducts(PRODUCTS, fixed, locale.region),
    query,
    openedWith: fixed.has('categories') ? fixed : query,
    locale,
    origin,
    pageSize: 20,
    baseUrl: ['/shopping', ...slugs].join('/'),
  });
};
