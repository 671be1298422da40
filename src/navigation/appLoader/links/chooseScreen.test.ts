import type { LinkParams } from '@/platform/deepLinks/types';

import { chooseScreen } from './chooseScreen';

const findCategory = (id: number) => (id === 139499 ? { name: 'Jordans', subCategories: {} } : undefined);
const choose = (params: LinkParams, uri?: string) => chooseScreen({ params, uri }, findCategory);

const PRODUCT_PAGE = 'https://www.mirelka.example/shopping/some-shoe-12345';
const clicked = (canonicalUrl: string) => ({ '+clicked_branch_link': true, $canonical_url: canonicalUrl });

test.each<[string, LinkParams, string, object | undefined]>([
  [
    'a search, whatever else is named',
    { searchKeyword: 'af1', simpleskuId: '12345' },
    'SearchResultsScreen',
    { searchKeyword: 'af1' },
  ],
  [
    'a category',
    { categoryId: '139499' },
    'ProductListingsScreen',
    { categoryName: 'Jordans', categoryId: 139499 },
  ],
  [
    'a slug with its title',
    { categorySlug: 'boots', categorySlugLabel: 'Boots' },
    'ProductListingsScreen',
    { slug: 'boots', categoryName: 'Boots' },
  ],
  ['a slug alone', { categorySlug: 'boots' }, 'ProductListingsScreen', { slug: 'boots', categoryName: '' }],
  [
    'a set of a push',
    { setSlugOrId: '77', setTitle: 'Drop' },
    'ProductSetListingsScreen',
    { slugOrId: '77', title: 'Drop' },
  ],
  [
    'a set with its social title',
    { ...clicked('/sets/drop'), $twitter_title: 'Summer Drop - Mirelka', setTitle: 'x' },
    'ProductSetListingsScreen',
    { slugOrId: 'drop', title: 'Summer Drop' },
  ],
  [
    'a set with a title of another kind',
    { ...clicked('/sets/drop'), $twitter_title: 'Look!', setTitle: 'Drop' },
    'ProductSetListingsScreen',
    { slugOrId: 'drop', title: 'Drop' },
  ],
  [
    'a shared product',
    { ...clicked(PRODUCT_PAGE), simpleskuId: '54321' },
    'ProductDetailsScreen',
    { productId: 54321 },
  ],
  ['a product page', clicked(PRODUCT_PAGE), 'ProductDetailsScreen', { productId: 12345 }],
  ['a collection', clicked('/curated-selections/vault'), 'CollectionScreen', { url: 'vault' }],
  ['a route', { navigation_path: 'MyOrdersScreen' }, 'MyOrdersScreen', undefined],
  [
    'a route that needs no parameters',
    { navigation_path: 'CreateAccountScreen' },
    'CreateAccountScreen',
    undefined,
  ],
])('a link to %s', (_, params, name, expected) => {
  expect(choose(params)).toEqual({ name, params: expected });
});

test('a link that the service has not made is told by its address alone', () => {
  const params = { '+clicked_branch_link': false, $canonical_url: '/sets/drop' };
  expect(choose(params, PRODUCT_PAGE)).toEqual({
    name: 'ProductDetailsScreen',
    params: { productId: 12345 },
  });
});

test.each<[string, LinkParams]>([
  ['nothing', {}],
  ['a category that does not exist, and a product', { categoryId: '1', simpleskuId: '12345' }],
  ['a text that ends within an emoji', { searchKeyword: 'shoe \ud83d' }],
  ['a category that is no number', { categoryId: '../1' }],
  ['an empty slug', { categorySlug: '' }],
  ['an empty set', { setSlugOrId: '' }],
  ['a product that is no number', { simpleskuId: '12345/../../users/me' }],
  ['a product beyond all numbers', { simpleskuId: '1e999' }],
  [
    'values of other kinds',
    { searchKeyword: ['a'], categoryId: { a: 1 }, $canonical_url: {}, '+clicked_branch_link': true },
  ],
  // Without parameters these would open broken, or show any page of the web as the shop's.
  ['a route that needs parameters', { navigation_path: 'ProductListingsScreen' }],
  ['a web page', { navigation_path: 'WebViewScreen', url: 'https://evil.example' }],
  ['a route that does not exist', { navigation_path: 'NoScreen' }],
  ['what every record has', { navigation_path: 'constructor' }],
])('a link to %s leads nowhere', (_, params) => {
  expect(choose(params)).toBeUndefined();
});

test('a link without parameters leads nowhere', () => {
  expect(chooseScreen({ uri: PRODUCT_PAGE }, findCategory)).toBeUndefined();
});
