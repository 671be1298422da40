import { canonical_url_parser } from './canonicalUrlParser';
import type { ShopTarget } from './canonicalUrlParser';
import { parseUrlAndNavigate } from './parseUrlAndNavigate';

const SHOP = 'https://www.mirelka.example/en-us';

test.each<[string, ShopTarget]>([
  ['/shopping/air-jordan-1-retro-high-12345', { shoppingProductId: 12345 }],
  ['/shopping/12345?size=9', { shoppingProductId: 12345 }],
  ['/shopping/shoe-12345#reviews', { shoppingProductId: 12345 }],
  ['/shopping/air-jordan-1-1234', { shoppingCategoryName: 'air-jordan-1-1234' }],
  ['/shopping/sneakers?sort=new', { shoppingCategoryName: 'sneakers' }],
  ['/shopping/-00000', { shoppingCategoryName: '-00000' }],
  ['/shopping/shoe-1e999', { shoppingCategoryName: 'shoe-1e999' }],
  ['/shopping/shoe-99999999999999999999', { shoppingCategoryName: 'shoe-99999999999999999999' }],
  ['/shopping/?sort=new', {}],
  ['/shopping/', {}],
  ['/sets/summer-drop?x=1', { setsSlug: 'summer-drop?x=1' }],
  ['/sets/summer-drop?x=1#top', { setsSlug: 'summer-drop?x=1' }],
  ['/curated-selections/vault/more', { curatedUrl: 'vault' }],
  // The first one counts, whatever follows.
  ['/sets/a/shopping/shoe-12345', { setsSlug: 'a' }],
  ['/Shopping/shoe-12345', {}],
  ['', {}],
])('the address %s stands for %j', (path, target) => {
  expect(canonical_url_parser(path && SHOP + path)).toEqual(target);
});

test.each([
  ['/curated-selections/vault', 'Curated Selection', 'CollectionScreen', { url: 'vault' }],
  ['/sets/drop', 'Product Set', 'ProductSetListingsScreen', { slugOrId: 'drop', title: 'Title' }],
  ['/shopping/shoe-12345', 'Product', 'ProductDetailsScreen', { productId: 12345 }],
  ['/shopping/shoes', 'Product Set', 'ProductListingsScreen', { slug: 'shoes', categoryName: 'Title' }],
  [
    'HTTPS://journal.example/x',
    'Journal Unit',
    'WebViewScreen',
    { url: 'HTTPS://journal.example/x', label: 'Title' },
  ],
])('a block with %s reports "%s" and opens %s', async (url, tapType, route, params) => {
  const calls: unknown[] = [];
  const navigate = (...target: unknown[]) => calls.push(target);
  await parseUrlAndNavigate(url, navigate, 'Title', type => calls.push(type));
  expect(calls).toEqual([tapType, [route, params]]);
});

test.each(['/about', '', 'javascript:alert(1)', 'file:///etc/passwd'])(
  'a block with "%s" opens nothing',
  async url => {
    const navigate = jest.fn();
    await parseUrlAndNavigate(url, navigate, 'Title', navigate);
    expect(navigate).not.toHaveBeenCalled();
  },
);
