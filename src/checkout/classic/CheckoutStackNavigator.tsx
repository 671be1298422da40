import { useState } from 'react';

import { MKContainer } from '@/components/atoms/MKContainer';
import { cnCheckoutFormTexts } from '@/localization/texts/cnCheckoutFormTexts';
import { domesticCheckoutFormTexts } from '@/localization/texts/domesticCheckoutFormTexts';
import { orderConfirmationTexts } from '@/localization/texts/orderConfirmationTexts';
import { reviewOrderTexts } from '@/localization/texts/reviewOrderTexts';
import { shippingOptionsTexts } from '@/localization/texts/shippingOptionsTexts';
import { createRouteStack } from '@/navigation/createRouteStack';
import { useRootRoute } from '@/navigation/screenNavigation';

import { getFirstStep } from './routes';
import type { ClassicCheckoutParams } from './routes';
import { CheckoutProvider } from './state/CheckoutProvider';

const Stack = createRouteStack<ClassicCheckoutParams>({
  DomesticCheckoutFormScreen: {
    screen: MKContainer,
    options: () => ({ title: domesticCheckoutFormTexts.navTitle }),
  },
  CNCheckoutFormScreen: { screen: MKContainer, options: () => ({ title: cnCheckoutFormTexts.navTitle }) },
  // Two set their titles themselves.
  ApplyPromoCodeScreen: { screen: MKContainer, options: () => ({ title: '' }) },
  ShippingOptionsScreen: { screen: MKContainer, options: () => ({ title: shippingOptionsTexts.navTitle }) },
  CNReviewOrderScreen: { screen: MKContainer, options: () => ({ title: '' }) },
  ReviewOrderScreen: { screen: MKContainer, options: () => ({ title: reviewOrderTexts.navTitle }) },
  OrderConfirmationScreen: {
    screen: MKContainer,
    // An order that was placed is left forwards only.
    options: () => ({
      title: orderConfirmationTexts.navTitle,
      gestureEnabled: false,
      headerLeft: () => null,
    }),
  },
});

/** The checkout step by step. It begins anew each time it is opened, also where it still lies under other screens. */
export function CheckoutStackNavigator() {
  const { params } = useRootRoute<'CheckoutStackNavigator'>();
  const [opening, setOpening] = useState({ params, count: 1 });
  if (params !== opening.params) setOpening({ params, count: opening.count + 1 });
  return (
    <CheckoutProvider key={opening.count}>
      <Stack initialRouteName={getFirstStep()} />
    </CheckoutProvider>
  );
}
