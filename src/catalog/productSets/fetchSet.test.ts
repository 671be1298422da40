/*
 * Replaces the axios adapter by one that records each request and answers without a network, then
 * looks at the address and parameters that a set's link leads to.
 */
import axios from 'axios';

import { setIdentity } from '@/api/tokens/identity';

import { fetchSet } from './fetchSet';

test('a link to a set brings its filters, and reaches nothing but the set', async () => {
  setIdentity({
    getCredentials: () => undefined,
    getGuestId: () => undefined,
    getIsRegistered: () => false,
    onLoginRefused: () => undefined,
    onGuestRefused: () => undefined,
  });
  const asked: { url?: string; params?: unknown }[] = [];
  axios.defaults.adapter = async config => {
    asked.push(config);
    const data = { accessToken: 't', expiresIn: 60 };
    return { data, status: 200, statusText: '', headers: {}, config, request: {} };
  };
  await fetchSet('/new-arrivals?colors=7&sort=price#top', { pageIndex: 2 });
  // The link's sort wins over the default 'ranking', the page size falls back to 10, and '#top' is
  // dropped.
  expect(asked.at(-1)).toMatchObject({
    url: '/commerce/v1/sets/new-arrivals',
    params: { colors: '7', sort: 'price', pageIndex: 2, pageSize: 10 },
  });
  await expect(fetchSet('../users/me?x=1')).rejects.toThrow();
});
