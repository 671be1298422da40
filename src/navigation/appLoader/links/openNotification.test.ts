import { onLinkOpened } from '@/platform/deepLinks';
import type { LinkParams } from '@/platform/deepLinks/types';
import { pushDevice } from '@/testing/platform/push';

import { openNotification } from './openNotification';

const PRODUCT = { abandonedProductId: '12345', abandonedProductSku: 'sku', abandonedProductName: 'Shoe' };
const listing = (categoryAffinityListingType: string) => ({
  categoryAffinityListingType,
  categoryAffinityPageKey: 'key',
  categoryAffinityName: 'Name',
});
const LINK = 'https://link.example/1';

test.each<[string, Record<string, unknown>, Record<string, string>, LinkParams | string | undefined]>([
  ['a link', { branchURL: LINK }, {}, LINK],
  [
    'the product that was left',
    { pushNotifType: 'abandonedProduct', branchURL: LINK },
    PRODUCT,
    { simpleskuId: '12345' },
  ],
  [
    'no product without its name',
    { pushNotifType: 'abandonedProduct' },
    { ...PRODUCT, abandonedProductName: '' },
    undefined,
  ],
  ['a category', { pushNotifType: 'categoryAffinity' }, listing('category-by-id'), { categoryId: 'key' }],
  [
    'a listing by its slug',
    { pushNotifType: 'categoryAffinity' },
    listing('category-by-slug'),
    { categorySlug: 'key', categorySlugLabel: 'Name' },
  ],
  ['a search', { pushNotifType: 'categoryAffinity' }, listing('search'), { searchKeyword: 'key' }],
  ['a set', { pushNotifType: 'categoryAffinity' }, listing('set'), { setSlugOrId: 'key', setTitle: 'Name' }],
  ['no listing of another kind', { pushNotifType: 'categoryAffinity' }, listing('brand'), undefined],
  ['just the app', { pushNotifType: 'constructor', branchURL: 7 }, {}, undefined],
])('a notification opens %s', async (_, data, tags, expected) => {
  pushDevice.tags = tags;
  let opened: unknown;
  const stopListening = onLinkOpened(({ params, uri }) => (opened = uri || params));
  await openNotification(data);
  stopListening();
  expect(opened).toEqual(expected);
  expect(Math.abs(Number(pushDevice.tags.lastTappedPushNotifAt) - Date.now() / 1000)).toBeLessThan(5);
});
