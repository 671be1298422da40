import 'react-native-gesture-handler/jestSetup';
import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, renderHook, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import type { ReactNode } from 'react';
import { Text } from 'react-native';

import { getIsSearchModalVisible } from '@/browse/search/slice';
import { doGetCategoriesTopSuccess } from '@/catalog/categories/slice';
import { fetchCategories } from '@/catalog/requests/categories';
import type { Category } from '@/catalog/requests/categories';
import { hideAlert, setAlertProps } from '@/components/organisms/alert/slice';
import * as locale from '@/localization/locale';
import { ModalWindow } from '@/platform/modalWindow';
import * as flags from '@/session/slices/flags';
import { getStore } from '@/store/getStore';
import { AppProviders, openApp } from '@/testing/openApp';
import { openLink } from '@/testing/platform/deepLinks';
import { iconMenu } from '@/testing/platform/quickActions';

import { useSetupAndroidBackButton } from './appLoader/useSetupAndroidBackButton';
import { useSetupBranchDeepLinking } from './appLoader/useSetupBranchDeepLinking';
import { useSetupQuickActions } from './appLoader/useSetupQuickActions';
import { RESET_TO_HOME_ACTION, useResetToScreen } from './resets';
import { getCurrentRouteName, rootNavigate, rootNavigationPush, rootNavigationRef } from './rootNavigation';
import { MainNavigator } from './tree/MainNavigator';
import { MKNavContainer } from './tree/MKNavContainer';
import { useAppTransitions } from './useAppTransitions';
import { useDisableNav } from './useDisableNav';
import { useRootStackSetOptions } from './useRootStackSetOptions';

/** What a test has a screen do while it renders. */
let mockScreens: Record<string, () => ReactNode | void>;
const mockPressHandlers = new Set<() => boolean>();

// All screens are empty: only the way from one to the other is looked at.
jest.mock('./lazyScreen', () => ({
  lazyScreen: () => () => {
    const { name } = jest.requireActual('@react-navigation/native').useRoute();
    return mockScreens[name]?.() ?? null;
  },
}));
jest.mock('@/catalog/requests/categories');
jest.mock('@/account/onboarding/AuthLandingScreen', () => ({ AuthLandingScreen: () => null }));
jest.mock('@/platform/backButton', () => ({
  backButton: {
    addHandler: (handler: () => boolean) => {
      mockPressHandlers.add(handler);
      return () => mockPressHandlers.delete(handler);
    },
    follow: () => () => undefined,
  },
}));

const Steps = createStackNavigator();
const Empty = () => null;

function Routines() {
  useSetupBranchDeepLinking();
  useSetupQuickActions();
  useSetupAndroidBackButton();
  return null;
}

async function startApp({ isFirstStart = false } = {}) {
  openApp();
  if (!isFirstStart) passOnboarding();
  await render(
    <AppProviders>
      <MKNavContainer>
        <Routines />
        <MainNavigator />
      </MKNavContainer>
    </AppProviders>,
  );
}

const passOnboarding = () => getStore().dispatch(flags.doSetAllUserOnboardingFlags());
const go = (step: () => unknown) => act(async () => void step());
const goHome = () => go(() => rootNavigationRef.dispatch(RESET_TO_HOME_ACTION));
const openRoutes = () => rootNavigationRef.getRootState()!.routes[0]!.state!.routes.map(({ name }) => name);

beforeEach(() => {
  jest.useFakeTimers();
  mockScreens = {};
});

test('a pushed screen opens again, one that is navigated to opens once', async () => {
  await startApp();
  await goHome();
  await go(() => rootNavigationPush('ProductDetailsScreen', { productId: 1 }));
  await go(() => rootNavigationPush('ProductDetailsScreen', { productId: 1 }));
  await go(() => rootNavigate('CartScreen'));
  await go(() => rootNavigate('ProductDetailsScreen', { productId: 1 }));
  expect(openRoutes()).toEqual(['HomeTabs', 'ProductDetailsScreen', 'ProductDetailsScreen']);
  await go(() => rootNavigate('AccountScreen'));
  expect(openRoutes()).toEqual(['HomeTabs']);
  expect(getCurrentRouteName()).toBe('AccountScreen');
});

test('a reset to a screen leaves the home tabs beneath it, and nothing else', async () => {
  let resetToScreen: ReturnType<typeof useResetToScreen>;
  mockScreens.CheckoutStackNavigator = function useReset() {
    resetToScreen = useResetToScreen();
  };
  await startApp();
  await goHome();
  await go(() => rootNavigate('CartScreen'));
  await go(() => rootNavigate('CheckoutStackNavigator'));
  await go(() => resetToScreen('MyOrdersScreen'));
  expect(openRoutes()).toEqual(['HomeTabs', 'MyOrdersScreen']);
  await go(() => rootNavigationRef.goBack());
  expect(getCurrentRouteName()).toBe('HomeScreen');
});

test('the header is that of the tab in focus', async () => {
  const homeHeader = { headerTitle: 'Welcome' };
  const accountHeader = { headerTitle: 'Your account' };
  mockScreens.HomeScreen = function useHomeHeader() {
    useRootStackSetOptions(homeHeader);
  };
  mockScreens.AccountScreen = function useAccountHeader() {
    useRootStackSetOptions(accountHeader);
  };
  await startApp();
  await goHome();
  await screen.findByText('Welcome');
  await go(() => rootNavigate('AccountScreen'));
  await screen.findByText('Your account');
  expect(screen.queryByText('Welcome')).toBeNull();
});

test('the back button is locked on a screen that was open before anybody followed', async () => {
  await startApp();
  await goHome();
  mockPressHandlers.clear();
  await renderHook(useSetupAndroidBackButton);
  expect([...mockPressHandlers].map(press => press())).toEqual([true]);
});

test('a screen that is busy is not left', async () => {
  let isBusy = true;
  mockScreens.EditAccountScreen = function useRequest() {
    useDisableNav(isBusy);
  };
  await startApp();
  await goHome();
  await go(() => rootNavigate('EditAccountScreen'));
  await go(() => rootNavigationRef.goBack());
  await goHome();
  expect(getCurrentRouteName()).toBe('EditAccountScreen');

  isBusy = false;
  await go(() => rootNavigationRef.setParams({}));
  await go(() => rootNavigationRef.goBack());
  expect(getCurrentRouteName()).toBe('HomeScreen');
});

test('a screen counts as seen until a second after it was left', async () => {
  const isSeen: boolean[] = [];
  mockScreens.ProductDetailsScreen = function useSight() {
    isSeen.push(useAppTransitions());
  };
  await startApp();
  await goHome();
  await go(() => rootNavigationPush('ProductDetailsScreen', { productId: 1 }));
  await go(() => rootNavigate('CartScreen'));
  await go(() => jest.advanceTimersByTime(900));
  expect(isSeen.at(-1)).toBe(true);
  await go(() => jest.advanceTimersByTime(200));
  expect(isSeen.at(-1)).toBe(false);
  await go(() => rootNavigationRef.goBack());
  expect(isSeen.at(-1)).toBe(true);
});

test('the back button does nothing on the home tab, and works everywhere else', async () => {
  const isSwallowed = () => [...mockPressHandlers].some(handler => handler());
  await startApp();
  await goHome();
  expect(isSwallowed()).toBe(true);
  await go(() => rootNavigate('ShopScreen'));
  expect(isSwallowed()).toBe(false);
});

describe('a link', () => {
  test('that starts the app opens when the home tabs are there', async () => {
    openLink({ simpleskuId: '12345' });
    await startApp();
    expect(openRoutes()).toEqual(['AuthLandingScreen']);
    await goHome();
    expect(openRoutes()).toEqual(['HomeTabs', 'ProductDetailsScreen']);
  });

  test('waits for the end of onboarding; only the latest opens, once', async () => {
    await startApp({ isFirstStart: true });
    await go(() => openLink({ simpleskuId: '12345' }));
    await go(() => openLink({ searchKeyword: 'boots' }));
    await go(() => openLink({ navigation_path: 'nowhere' }));
    await go(passOnboarding);
    expect(openRoutes()).toEqual(['AuthLandingScreen']);
    await goHome();
    expect(openRoutes()).toEqual(['HomeTabs', 'SearchResultsScreen']);
    await goHome();
    expect(openRoutes()).toEqual(['HomeTabs']);
  });

  test('to a category waits for the categories, and does not cover a later link', async () => {
    let answer: (categories: Category[]) => void;
    jest.mocked(fetchCategories).mockImplementation(() => new Promise(resolve => (answer = resolve)));
    const boots = { id: 5, name: 'Boots', gender: 1, uuid: 'boots' } as const;
    await startApp();
    // The top categories come first, and make the list look fresh.
    await go(() => getStore().dispatch(doGetCategoriesTopSuccess([])));
    await goHome();
    await go(() => openLink({ categoryId: '5' }));
    expect(openRoutes()).toEqual(['HomeTabs']);
    await go(() => answer([boots]));
    expect(openRoutes()).toEqual(['HomeTabs', 'ProductListingsScreen']);

    await go(() => openLink({ categoryId: '5' }));
    await go(() => openLink({ simpleskuId: '12345' }));
    await go(() => answer([boots]));
    expect(openRoutes().slice(2)).toEqual(['ProductDetailsScreen']);
  });

  test('shows its page, not the window that was open; that one comes back with its screen', async () => {
    mockScreens.HomeScreen = () => (
      <ModalWindow>
        <Text>Log in</Text>
      </ModalWindow>
    );
    await startApp();
    await goHome();
    await screen.findByText('Log in');
    await go(() => openLink({ simpleskuId: '12345' }));
    expect(screen.queryByText('Log in')).toBeNull();
    await go(() => rootNavigationRef.goBack());
    await screen.findByText('Log in');
  });

  test('opens on top of what is shown, also above the main stack', async () => {
    await startApp();
    await goHome();
    await go(() => rootNavigate('LoyaltyWelcomeScreen'));
    await go(() => openLink({ setSlugOrId: 'drop' }));
    expect(getCurrentRouteName()).toBe('ProductSetListingsScreen');
  });

  /** Opens the last step of a checkout. It leads to the thanks when its parameters are set. */
  async function openReview() {
    function Review() {
      const isPaid = useRoute().params !== undefined;
      const navigation = useNavigation();
      useDisableNav(!isPaid);
      useEffect(() => {
        if (isPaid) navigation.dispatch(StackActions.replace('OrderConfirmationScreen'));
      }, [isPaid, navigation]);
      return null;
    }
    mockScreens.CheckoutStackNavigator = () => (
      <Steps.Navigator>
        <Steps.Screen component={Review} name="ReviewOrderScreen" />
        <Steps.Screen component={Empty} name="OrderConfirmationScreen" />
      </Steps.Navigator>
    );
    await startApp();
    await goHome();
    await go(() => jest.advanceTimersByTime(2500));
    await go(() => rootNavigate('CartScreen'));
    await go(() => rootNavigate('CheckoutStackNavigator'));
  }

  test('waits while the shopper pays, until the thanks are left, and while an alert is open', async () => {
    await openReview();
    await go(() => openLink({ simpleskuId: '12345' }));
    await go(() => iconMenu.press('Cart'));
    await go(() => jest.advanceTimersByTime(200));
    expect(getCurrentRouteName()).toBe('ReviewOrderScreen');

    await go(() => rootNavigationRef.setParams({ isPaid: true }));
    await go(() => jest.advanceTimersByTime(200));
    expect(getCurrentRouteName()).toBe('OrderConfirmationScreen');

    await go(() => getStore().dispatch(setAlertProps({ title: 'Error Charging Order' })));
    await goHome();
    await go(() => jest.advanceTimersByTime(200));
    expect(openRoutes()).toEqual(['HomeTabs']);

    await go(() => getStore().dispatch(hideAlert()));
    await act(() => jest.advanceTimersByTimeAsync(300));
    expect(openRoutes()).toEqual(['HomeTabs', 'ProductDetailsScreen', 'CartScreen']);
  });

  test('that is tapped while the thanks are open opens above them, in place of a question', async () => {
    await openReview();
    await go(() => rootNavigationRef.setParams({ isPaid: true }));
    await go(() => getStore().dispatch(setAlertProps({ title: 'Would you recommend us?' })));
    await go(() => openLink({ simpleskuId: '12345' }));
    expect(getCurrentRouteName()).toBe('ProductDetailsScreen');
    expect(getStore().getState().alert.visible).toBe(false);
    await go(() => rootNavigationRef.goBack());
    expect(getCurrentRouteName()).toBe('OrderConfirmationScreen');
    await go(() => iconMenu.press('Cart'));
    expect(openRoutes()).toEqual(['HomeTabs', 'CartScreen']);
  });

  test('to a checkout opens that of the region, and never a second one', async () => {
    await startApp();
    await goHome();
    await go(() => openLink({ navigation_path: 'CheckoutStackNavigator' }));
    const checkout = openRoutes()[1];
    await go(() => openLink({ navigation_path: 'NewCheckoutStackNavigator' }));
    expect(openRoutes()).toEqual(['HomeTabs', checkout]);
  });

  test('to a checkout opens the bag for those who have not agreed to the Chinese terms yet', async () => {
    jest.spyOn(locale, 'getLanguage').mockReturnValue('zh');
    await startApp();
    await goHome();
    jest.spyOn(flags, 'getUserFlags').mockReturnValue({ hasAcceptedPrivacyTOC: false } as flags.UserFlags);
    await go(() => openLink({ navigation_path: 'CheckoutStackNavigator' }));
    jest.restoreAllMocks();
    expect(openRoutes()).toEqual(['HomeTabs', 'CartScreen']);
  });
});

describe('a quick action', () => {
  test('that starts the app opens its screen above the home tabs', async () => {
    iconMenu.launchAction = { title: 'Cart' };
    await startApp();
    await goHome();
    expect(openRoutes()).toEqual(['HomeTabs', 'CartScreen']);
  });

  test('is dropped before the end of onboarding', async () => {
    iconMenu.launchAction = { title: 'Cart' };
    await startApp({ isFirstStart: true });
    await go(passOnboarding);
    await goHome();
    expect(openRoutes()).toEqual(['HomeTabs']);
  });

  test('opens the search or a tab while the app runs', async () => {
    const isSearchOpen = () => getIsSearchModalVisible(getStore().getState().search);
    await startApp();
    await goHome();
    await go(() => rootNavigate('CartScreen'));
    await go(() => jest.advanceTimersByTime(2500));
    await go(() => iconMenu.press('Search'));
    expect(isSearchOpen()).toBe(true);
    await go(() => iconMenu.press('Account'));
    expect(isSearchOpen()).toBe(false);
    expect(getCurrentRouteName()).toBe('AccountScreen');
    await go(() => iconMenu.press('constructor'));
    expect(getCurrentRouteName()).toBe('AccountScreen');
  });
});
