import { useRoute } from '@react-navigation/native';
import type { RouteProp } from '@react-navigation/native';
import { SectionList } from 'react-native';

import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { FullError } from '@/components/molecules/errors/FullError';
import type { ShopTabParams } from '@/navigation/routeParams';
import { DEFAULT_PAD_HORIZONTAL, DEFAULT_PAD_VERTICAL } from '@/styles/layout';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';

import { ShopListItem } from './ShopListItem';
import type { ShopGroup, ShopListing } from './shopLayouts';

const getKey = ({ listingLabel }: ShopListing, index: number) => `${listingLabel}-${index}`;

/** Rows under the labels of their groups. */
export function ShopTabSectionList({ groups }: { groups: readonly ShopGroup[] }) {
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

export function ShopTabSectionListScreen() {
  const { groups } = useRoute<RouteProp<ShopTabParams, 'ShopByCategoriesScreen'>>().params;
  return (
    <MKContainer>
      <ShopTabSectionList groups={groups} />
    </MKContainer>
  );
}
