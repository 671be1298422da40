import { useRoute } from '@react-navigation/native';
import type { RouteProp } from '@react-navigation/native';
import { FlatList } from 'react-native';

import { MKContainer } from '@/components/atoms/MKContainer';
import type { ShopTabParams } from '@/navigation/routeParams';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';

import { ShopListItem } from './ShopListItem';
import type { ShopListing } from './shopLayouts';

const getKey = ({ listingLabel }: ShopListing, index: number) => `${listingLabel}-${index}`;

/** One plain list, such as that of all brands. */
export function ShopTabListScreen() {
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
