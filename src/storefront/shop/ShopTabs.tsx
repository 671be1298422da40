import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { BottomTabBarProps, BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import type { ParamListBase } from '@react-navigation/native';

import { styleWhenCovered } from '@/navigation/styleWhenCovered';

import { ContentGate } from '../content/ContentGate';
import { contentQuery, useContent } from '../content/contentQuery';
import { parseShopCMSDataToComponentData } from './shopLayouts';
import type { ShopTabLayout } from './shopLayouts';
import { ShopTabBar } from './ShopTabBar';
import { ShopTabColumnListScreen } from './ShopTabColumnListScreen';
import { ShopTabListStack, ShopTabSectionListStack } from './ShopTabStacks';

const shopContentQuery = contentQuery('mobile-shop-v3-content', 'mobile-shop-v3');

const Tabs = createBottomTabNavigator<ParamListBase>();

const OPTIONS: BottomTabNavigationOptions = { headerShown: false, lazy: false, tabBarPosition: 'top' };

function getScreen(layout: ShopTabLayout) {
  switch (layout.name) {
    case 'mobileShopTabColumnListLayout':
      return { component: ShopTabColumnListScreen, initialParams: { sections: layout.sections } };
    case 'mobileShopTabSectionListLayout':
      return { component: ShopTabSectionListStack, initialParams: { groups: layout.groups } };
    case 'mobileShopTabListLayout':
      return { component: ShopTabListStack, initialParams: { listings: layout.listings } };
  }
}

/** Every tab needs a name of its own, whatever the editors have written. */
function getRouteNames(layouts: readonly ShopTabLayout[]): string[] {
  const names = layouts.map(({ routeName }) => routeName);
  return names.map((name, index) => (name && names.indexOf(name) === index ? name : `${name}-${index}`));
}

/** The shop: tabs whose number, order and layout are the editors' choice. */
export function ShopTabs() {
  const content = useContent(shopContentQuery, parseShopCMSDataToComponentData);
  return (
    <ContentGate content={content}>
      {layouts => {
        const routeNames = getRouteNames(layouts);
        const labels = layouts.map(({ tabLabel }) => tabLabel);
        return (
          <Tabs.Navigator
            initialRouteName={routeNames[0]}
            screenOptions={tab => ({ ...OPTIONS, sceneStyle: styleWhenCovered(tab) })}
            tabBar={(props: BottomTabBarProps) => <ShopTabBar {...props} labels={labels} />}>
            {layouts.map((layout, index) => (
              <Tabs.Screen
                {...getScreen(layout)}
                key={routeNames[index]}
                name={routeNames[index]!}
                // Tabs read their parameters only once.
                navigationKey={JSON.stringify(layout)}
              />
            ))}
          </Tabs.Navigator>
        );
      }}
    </ContentGate>
  );
}
