import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { doFetchBagDetailsRequest, doFetchBagDetailsSuccess, emptyBagData } from '@/bag/slice';
import { doFetchWishlistRequest, doFetchWishlistSuccess } from '@/bag/wishlist/slice';
import { MKText } from '@/components/atoms/MKText';
import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { openApp } from '@/testing/openApp';
import { findOpenScreen, press, renderScreens } from '@/testing/renderScreens';

import { secondaryHeaderLeft } from './NavLeft';
import { defaultHeaderRight, NavRight } from './NavRight';

jest.mock('@/featureFlags/flags', () => ({ getIsFeatureFlagEnabled: jest.fn(() => true) }));
const setFlag = (isOn: boolean) => jest.mocked(getIsFeatureFlagEnabled).mockReturnValue(isOn);

type Counts = { bag?: number; wishlist?: number; isLoading?: boolean };

async function open({ bag = 0, wishlist = 0, isLoading }: Counts, Right = defaultHeaderRight) {
  const { dispatch } = openApp().store;
  dispatch(doFetchBagDetailsSuccess({ ...emptyBagData, count: bag }));
  dispatch(doFetchWishlistSuccess({ count: wishlist, items: [] }));
  if (isLoading) {
    dispatch(doFetchBagDetailsRequest());
    dispatch(doFetchWishlistRequest());
  }
  const Cart = () => (
    <>
      {secondaryHeaderLeft()}
      <MKText text="The bag" />
    </>
  );
  await renderScreens({ HomeScreen: Right, CartScreen: Cart });
}

test('the bag leads to its screen, and the arrow back', async () => {
  setFlag(true);
  await open({ bag: 3 });
  await press('3');
  expect(screen.getByText('The bag')).toBeOnTheScreen();
  await fireEvent.press(screen.getByRole('button', { name: 'go back' }));
  expect(await findOpenScreen()).toEqual(['HomeScreen', undefined]);
});

test.each([
  ['an empty bag shows 0, an empty wishlist nothing', {}, ['0']],
  ['both counts', { bag: 2, wishlist: 12 }, ['12', '2']],
  [
    'during a long wait the bag keeps its count, the wishlist does not',
    { bag: 2, wishlist: 12, isLoading: true },
    ['2'],
  ],
])('%s', async (_, counts, shown) => {
  setFlag(true);
  await open(counts);
  await waitFor(() =>
    expect(screen.getAllByText(/^\d+$/).map(({ props }) => String(props.children))).toEqual(shown),
  );
});

test('without the wishlist no header shows its heart, not even one that asks for it', async () => {
  setFlag(false);
  await open({ wishlist: 12 });
  expect(screen.queryByText('12')).toBeNull();
  await screen.unmount();
  await open({ wishlist: 12 }, () => <NavRight elementOrder={['wishlist']} />);
  expect(screen.queryByRole('button')).toBeNull();
});
