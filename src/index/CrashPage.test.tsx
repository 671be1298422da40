import { render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { doPlanMerges } from '@/bag/slice';
import type { Merge } from '@/bag/slice';
import { doGetProductDetailsSuccess } from '@/catalog/products/slice';
import { makeDetails } from '@/catalog/testing/products';
import { restartApp } from '@/platform/restart';
import { persistor, store } from '@/providers/store';
import { doSetCredentials } from '@/session/actions';

import { CrashPage } from './CrashPage';

jest.mock('@/platform/restart');

test('a second refresh leaves the products behind, and nothing of the shopper', async () => {
  await persistor.restored;
  const merge: Merge = { kind: 'bag', sourceId: 'guest-bag', ownerId: 1, pieces: [] };
  store.dispatch(doPlanMerges({ ownerId: 1, ownerBagId: 'bag', merges: [merge] }));
  store.dispatch(doSetCredentials({ email: 'a@b.c', password: 'hunter2' }));
  store.dispatch(doGetProductDetailsSuccess({ productId: 1, res: makeDetails() }));
  /** Every start ends in the page again. */
  const refresh = async () => {
    await render(<CrashPage />);
    await userEvent.press(screen.getByRole('button', { name: 'Refresh' }));
    await screen.unmount();
  };

  await refresh();
  await waitFor(() => expect(restartApp).toHaveBeenCalledTimes(1));
  expect(await persistor.read()).toMatchObject({ products: { byId: { 1: {} } } });

  await refresh();
  await waitFor(() => expect(restartApp).toHaveBeenCalledTimes(2));
  expect(await persistor.read()).toMatchObject({
    products: { byId: {} },
    auth: { email: 'a@b.c' },
    bag: { merges: [merge] },
  });
  expect(store.getState().products.byId).toEqual({});
});
