import { setIdentity } from '@/api/tokens/identity';
import { stubPlatform } from '@/testing/stubPlatform';

import { fetchSet } from './listings';

test('a link to a set brings its filters, and reaches nothing but the set', async () => {
  setIdentity({});
  const requests = stubPlatform(() => ({
    body: { accessToken: 't', expiresIn: 60, products: { entries: [] } },
  }));
  await fetchSet('/new-arrivals?colors=7&sort=price#top', { pageIndex: 2 });
  expect(requests.at(-1)).toMatchObject({
    path: '/commerce/v1/sets/new-arrivals',
    query: { colors: '7', sort: 'price', pageIndex: '2', pageSize: '10' },
  });
  await expect(fetchSet('../users/me?x=1')).rejects.toThrow();
});
