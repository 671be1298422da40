import { useState } from 'react';

import { useKeepGuest } from '@/checkout/services/useKeepGuest';
import { cnCheckoutFormTexts } from '@/localization/texts/cnCheckoutFormTexts';
import { cnReviewOrderTexts } from '@/localization/texts/cnReviewOrderTexts';
import { domesticCheckoutFormTexts } from '@/localization/texts/domesticCheckoutFormTexts';
import { orderConfirmationTexts } from '@/localization/texts/orderConfirmationTexts';
import { reviewOrderTexts } from '@/localization/texts/reviewOrderTexts';
import { shippingOptionsTexts } from '@/localization/texts/shippingOptionsTexts';
import { createRouteStack } from '@/navigation/createRouteStack';
import { lazyScreen } from '@/navigation/lazyScreen';
import { getFirstStep } from '@/navigation/navigateToCheckout';
import { useRootRoute } from '@/navigation/screenNavigation';
import { IOS } from '@/platform/device';

import { DomesticCheckoutFormScreen } from './addressForms/domestic/DomesticCheckoutFormScreen';
import { OrderConfirmationScreen } from './confirmation/OrderConfirmationScreen';
import { CNReviewOrderScreen } from './review/CNReviewOrderScreen';
import { ReviewOrderScreen } from './review/ReviewOrderScreen';
import type { ClassicCheckoutParams } from './routes';
import { ShippingOptionsScreen } from './shipping/ShippingOptionsScreen';
import { CheckoutProvider } from './state/CheckoutProvider';
import { ApplyPromoCodeScreen } from './totals/ApplyPromoCodeScreen';

/** Loaded separately, because it contains a list of all Chinese cities. */
const ChineseForm = lazyScreen(
  async () => (await import('./addressForms/china/CNCheckoutFormScreen')).CNCheckoutFormScreen,
);

const Steps = createRouteStack<ClassicCheckoutParams>({
  DomesticCheckoutFormScreen: {
    screen: DomesticCheckoutFormScreen,
    options: () => ({ title: domesticCheckoutFormTexts.navTitle }),
  },
  CNCheckoutFormScreen: {
    screen: ChineseForm,
    options: () => ({ title: cnCheckoutFormTexts.navTitle }),
  },
  // It sets its title itself.
  ApplyPromoCodeScreen: { screen: ApplyPromoCodeScreen, options: () => ({ title: '' }) },
  ShippingOptionsScreen: {
    screen: ShippingOptionsScreen,
    options: () => ({ title: shippingOptionsTexts.navTitle }),
  },
  CNReviewOrderScreen: {
    screen: CNReviewOrderScreen,
    options: () => ({ title: cnReviewOrderTexts.navTitle }),
  },
  ReviewOrderScreen: { screen: ReviewOrderScreen, options: () => ({ title: reviewOrderTexts.navTitle }) },
  OrderConfirmationScreen: {
    screen: OrderConfirmationScreen,
    // A placed order has no step to go back to.
    options: () => ({
      title: orderConfirmationTexts.navTitle,
      gestureEnabled: false,
      headerLeft: () => null,
      // Aligns the title with the page, since there is no back arrow.
      headerTitleContainerStyle: IOS ? undefined : { marginStart: 12 },
    }),
  },
});

/** The checkout in several steps. Opening it again resets it, even if it is still open below other screens. */
export function CheckoutStackNavigator() {
  useKeepGuest();
  const { params } = useRootRoute<'CheckoutStackNavigator'>();
  const [opening, setOpening] = useState({ params, count: 1 });
  if (params !== opening.params) setOpening({ params, count: opening.count + 1 });
  return (
    <CheckoutProvider key={opening.count}>
      <Steps initialRouteName={getFirstStep()} />
    </CheckoutProvider>
  );
}

/** The checkout with the code of its first step, which a browser could no longer load once there is a newer version. */
export async function loadCheckoutStackNavigator() {
  if (getFirstStep() === 'CNCheckoutFormScreen') await ChineseForm.preload();
  return CheckoutStackNavigator;
}
