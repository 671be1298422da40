import { useRoute } from '@react-navigation/native';
import type { RouteProp } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { StackNavigationOptions } from '@react-navigation/stack';

import { makeNavLeftElement } from '@/components/molecules/header/NavLeftElement';
import type { ShopTabParams } from '@/navigation/routeParams';
import { IOS } from '@/platform/device';
import { DEFAULT_FONT_FAMILY } from '@/styles/fonts';
import { DEFAULT_PARAGRAPH_SIZES } from '@/styles/typeScales';

import type { ShopGroup, ShopListing } from './shopLayouts';
import { ShopTabListScreen } from './ShopTabListScreen';
import { ShopTabSectionListScreen } from './ShopTabSectionListScreen';
import { ShopTabSubcategoryScreen } from './ShopTabSubcategoryScreen';

const Stack = createStackNavigator<ShopTabParams>();

const shopTabsStackNavigatorOptions: StackNavigationOptions = {
  headerTitleStyle: {
    fontFamily: DEFAULT_FONT_FAMILY,
    fontSize: DEFAULT_PARAGRAPH_SIZES.p2,
    fontWeight: '700',
    marginLeft: IOS ? 0 : 8,
  },
};

type SubcategoryRoute = { route: RouteProp<ShopTabParams, 'ShopTabSubcategoryScreen'> };

const shopTabsSubcategoryScreenOptions = ({ route }: SubcategoryRoute): StackNavigationOptions => ({
  title: route.params.parentListing.listingLabel,
  headerLeft: makeNavLeftElement({ icon: 'blackBackArrow', mkImageProps: { size: 16 } }),
});

const HIDDEN_HEADER = { headerShown: false };

const subcategoryScreen = (
  <Stack.Screen
    component={ShopTabSubcategoryScreen}
    name="ShopTabSubcategoryScreen"
    options={shopTabsSubcategoryScreenOptions}
  />
);

/** A tab with groups of rows, over which the subcategories of a row open. */
export function ShopTabSectionListStack() {
  const { params } = useRoute<RouteProp<{ Tab: { groups: ShopGroup[] } }>>();
  return (
    <Stack.Navigator screenOptions={shopTabsStackNavigatorOptions}>
      <Stack.Screen
        component={ShopTabSectionListScreen}
        initialParams={params}
        name="ShopByCategoriesScreen"
        options={HIDDEN_HEADER}
      />
      {subcategoryScreen}
    </Stack.Navigator>
  );
}

/** A tab with one list of rows, over which the subcategories of a row open. */
export function ShopTabListStack() {
  const { params } = useRoute<RouteProp<{ Tab: { listings: ShopListing[] } }>>();
  return (
    <Stack.Navigator screenOptions={shopTabsStackNavigatorOptions}>
      <Stack.Screen
        component={ShopTabListScreen}
        initialParams={params}
        name="AllBrandsScreen"
        options={HIDDEN_HEADER}
      />
      {subcategoryScreen}
    </Stack.Navigator>
  );
}
