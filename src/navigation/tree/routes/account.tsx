import type { LoginContext } from '@/account/forms';
import { makeNavRightContainer } from '@/navigation/header/NavRight';
import { OrderLookup } from '@/navigation/header/OrderLookup';
import { wordToTitleCase } from '@/localization/format/names';
import { accountScreenTexts } from '@/localization/texts/accountScreenTexts';
import { createAccountTexts } from '@/localization/texts/createAccountTexts';
import { localeTexts } from '@/localization/texts/localeTexts';
import { myOrdersTexts } from '@/localization/texts/myOrdersTexts';

import type { RootStackTable } from '../../createRouteStack';
import { lazyScreen } from '../../lazyScreen';

export type AccountRoutes = {
  OrderDetailsScreen: { orderId: string };
  CreateAccountScreen: { renderedByScreen?: LoginContext; onLoginOrCreateAccount?: () => void } | undefined;
  EditAccountScreen: undefined;
  LocaleSelectionScreen: undefined;
  MyOrdersScreen: undefined;
};

const orderLookup = makeNavRightContainer({ children: <OrderLookup /> });

export const accountRoutes: RootStackTable<AccountRoutes> = {
  OrderDetailsScreen: {
    screen: lazyScreen(async () => (await import('@/account/orders/OrderDetailsScreen')).OrderDetailsScreen),
    needsParams: true,
    options: ({ orderId }) => ({ title: wordToTitleCase(myOrdersTexts.orderNum) + orderId }),
  },
  CreateAccountScreen: {
    screen: lazyScreen(
      async () => (await import('@/account/createAccount/CreateAccountScreen')).CreateAccountScreen,
    ),
    options: () => ({ title: createAccountTexts.navTitle }),
  },
  EditAccountScreen: {
    screen: lazyScreen(
      async () => (await import('@/account/editAccount/EditAccountScreen')).EditAccountScreen,
    ),
    options: () => ({ title: accountScreenTexts.navTitleEdit }),
  },
  LocaleSelectionScreen: {
    screen: lazyScreen(
      async () => (await import('@/account/locale/LocaleSelectionScreen')).LocaleSelectionScreen,
    ),
    options: () => ({ title: localeTexts.navTitle }),
  },
  MyOrdersScreen: {
    screen: lazyScreen(async () => (await import('@/account/orders/MyOrdersScreen')).MyOrdersScreen),
    options: () => ({ headerTitle: myOrdersTexts.headerTitle, headerRight: orderLookup }),
  },
};
