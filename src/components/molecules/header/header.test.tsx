import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { render, screen, userEvent } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { MKText } from '@/components/atoms/MKText';
import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { createAppStore } from '@/store/createAppStore';
import { setStore } from '@/store/getStore';

import { setHeaderSources } from './headerSources';
import { secondaryHeaderLeft } from './NavLeft';
import { defaultHeaderRight, NavRight } from './NavRight';

jest.mock('@/featureFlags/flags', () => ({ getIsFeatureFlagEnabled: jest.fn(() => true) }));
const setFlag = (isOn: boolean) => jest.mocked(getIsFeatureFlagEnabled).mockReturnValue(isOn);

const Tabs = createBottomTabNavigator();
const Home = () => <MKText text="Home" />;
const Cart = () => <MKText text="The bag" />;

async function open(facts: { bag?: number; wishlist?: number; isLoading?: boolean } = {}) {
  const store = createAppStore(() => ({}) as never);
  setStore(store);
  setHeaderSources({
    getBagCount: () => facts.bag ?? 0,
    getIsBagLoading: () => !!facts.isLoading,
    getBagTotals: () => ({ subTotal: '', discount: '' }),
    getWishlistCount: () => facts.wishlist ?? 0,
    getIsWishlistLoading: () => !!facts.isLoading,
    toggleSearch: () => ({ type: 'SEARCH' }),
  });
  await render(
    <Provider store={store}>
      <NavigationContainer>
        <Tabs.Navigator
          backBehavior="history"
          screenOptions={{ headerRight: defaultHeaderRight, tabBarStyle: { display: 'none' } }}>
          <Tabs.Screen component={Home} name="HomeScreen" />
          <Tabs.Screen component={Cart} name="CartScreen" options={{ headerLeft: secondaryHeaderLeft }} />
        </Tabs.Navigator>
      </NavigationContainer>
    </Provider>,
  );
}
const user = userEvent.setup();

test('the bag leads to its screen, and the arrow back', async () => {
  setFlag(true);
  await open({ bag: 3 });
  await user.press(screen.getByText('3'));
  expect(screen.getByText('The bag')).toBeOnTheScreen();
  await user.press(screen.getByRole('button', { name: 'go back' }));
  expect(await screen.findByText('Home')).toBeOnTheScreen();
});

test.each([
  ['an empty bag shows 0, an empty wishlist nothing', {}, ['0']],
  ['both counts', { bag: 2, wishlist: 12 }, ['12', '2']],
  [
    'while loading the bag keeps its count, the wishlist does not',
    { bag: 2, wishlist: 12, isLoading: true },
    ['2'],
  ],
])('%s', async (_, facts, counts) => {
  setFlag(true);
  await open(facts);
  expect(screen.getAllByText(/^\d+$/).map(({ props }) => String(props.children))).toEqual(counts);
});

test('without the wishlist no header shows its heart, not even one that asks for it', async () => {
  setFlag(false);
  await open({ wishlist: 12 });
  expect(screen.queryByText('12')).toBeNull();
  await screen.unmount();
  await render(<NavRight elementOrder={['wishlist']} />);
  expect(screen.queryByRole('button')).toBeNull();
});
