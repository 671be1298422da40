import { useRoute } from '@react-navigation/native';
import type { RouteProp } from '@react-navigation/native';

import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { Accordion } from '@/components/molecules/accordion/Accordion';
import { FullError } from '@/components/molecules/errors/FullError';
import { DEFAULT_PAD_HORIZONTAL, DEFAULT_PAD_VERTICAL } from '@/styles/layout';

import type { ShopTabParams } from './shopLayouts';
import { useShopCategory, useSubcategoryPresses } from './subcategories';

const ROW = { style: { paddingVertical: DEFAULT_PAD_VERTICAL } };
const EMPTY = { ListEmptyComponent: FullError };

/** The subcategories of a row, within its tab of the shop. */
export function ShopTabSubcategoryScreen() {
  const { parentListing } = useRoute<RouteProp<ShopTabParams, 'ShopTabSubcategoryScreen'>>().params;
  const { rows } = useShopCategory(parentListing.listingId);
  const { pressRow, pressSubRow } = useSubcategoryPresses();
  return (
    <MKContainer>
      <Accordion
        data={rows}
        flatListProps={EMPTY}
        listItemProps={{
          onPress: pressRow,
          renderListItem: ({ label }) => <MKText text={label} />,
          touchableProps: ROW,
        }}
        subListItemProps={{
          renderSubListItem: ({ subListItem, parentListItem }) => (
            <OpTouch
              onPress={() => pressSubRow(subListItem, parentListItem)}
              pLpx={2 * DEFAULT_PAD_HORIZONTAL}
              pVpx={DEFAULT_PAD_VERTICAL}>
              <MKText text={subListItem.label} />
            </OpTouch>
          ),
        }}
      />
    </MKContainer>
  );
}
