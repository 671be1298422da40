import { useRoute } from '@react-navigation/native';
import type { RouteProp } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { StackNavigationOptions } from '@react-navigation/stack';
import { FlatList, SectionList } from 'react-native';

import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { FullError } from '@/components/molecules/errors/FullError';
import { makeNavLeftElement } from '@/components/molecules/header/NavLeftElement';
import { IOS } from '@/platform/device';
import { DEFAULT_FONT_FAMILY } from '@/styles/fonts';
import { DEFAULT_PAD_HORIZONTAL, DEFAULT_PAD_VERTICAL } from '@/styles/layout';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';
import { DEFAULT_PARAGRAPH_SIZES } from '@/styles/typeScales';

import type { ShopGroup, ShopListing, ShopTabParams } from './shopLayouts';
import { ShopListItem } from './ShopListItem';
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
  headerLeft: makeNavLeftElement({ mkImageProps: { size: 16 } }),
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

const getKey = ({ listingLabel }: ShopListing, index: number) => `${listingLabel}-${index}`;

/** One plain list, such as that of all brands. */
function ShopTabListScreen() {
  const { listings } = useRoute<RouteProp<ShopTabParams, 'AllBrandsScreen'>>().params;
  return (
    <MKContainer>
      <FlatList
        {...DEFAULT_SCROLL_VIEW_PROPS}
        data={listings}
        initialNumToRender={14}
        keyExtractor={getKey}
        renderItem={({ item }) => <ShopListItem listing={item} />}
      />
    </MKContainer>
  );
}

/** Rows under the labels of their groups. */
function ShopTabSectionList({ groups }: { groups: readonly ShopGroup[] }) {
  if (groups.length === 0) return <FullError />;
  return (
    <SectionList
      {...DEFAULT_SCROLL_VIEW_PROPS}
      initialNumToRender={14}
      keyExtractor={getKey}
      renderItem={({ item }) => <ShopListItem listing={item} />}
      renderSectionHeader={({ section }) => (
        <MKText
          accessibilityRole="header"
          backgroundColor="white"
          bold
          pHpx={DEFAULT_PAD_HORIZONTAL}
          pVpx={DEFAULT_PAD_VERTICAL}
          text={section.groupLabel}
        />
      )}
      sections={groups.map(({ groupLabel, listings }) => ({ groupLabel, data: listings }))}
    />
  );
}

function ShopTabSectionListScreen() {
  const { groups } = useRoute<RouteProp<ShopTabParams, 'ShopByCategoriesScreen'>>().params;
  return (
    <MKContainer>
      <ShopTabSectionList groups={groups} />
    </MKContainer>
  );
}
