import { NewCheckoutStackNavigator } from '@/checkout/new/NewCheckoutStackNavigator';

import { makeStoryWithNavigation } from '../navigation/makeStoryWithNavigation';
import type { StoryRouteConfig } from '../navigation/makeStoryWithNavigation';
import { WithFilledBag } from '../screens/WithFilledBag';

export default { title: 'NewCheckout' };

const NewCheckoutConfig: StoryRouteConfig = { name: 'New Checkout', component: NewCheckoutStackNavigator };

const Navigation = makeStoryWithNavigation([NewCheckoutConfig]);

export const NewCheckoutNavigation = () => (
  <WithFilledBag>
    <Navigation />
  </WithFilledBag>
);
