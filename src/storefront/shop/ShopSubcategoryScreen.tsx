import { useMemo } from 'react';

import { logEventWithParams } from '@/analytics/events';
import { useGetCategoryNodeById } from '@/catalog/categories/hooks';
import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { Accordion } from '@/components/molecules/accordion/Accordion';
import { FullError } from '@/components/molecules/errors/FullError';
import { secondaryHeaderLeft } from '@/navigation/header/NavLeft';
import { defaultHeaderRight } from '@/navigation/header/NavRight';
import { commonTexts } from '@/localization/texts/commonTexts';
import { useRootNavigation, useRootRoute } from '@/navigation/screenNavigation';
import { useRootStackSetOptions } from '@/navigation/useRootStackSetOptions';
import { ENABLE_MULTI_CAT_PLPS } from '@/platform/build';
import { convertWidth } from '@/styles/dimensions';
import { DEFAULT_PAD_VERTICAL, SharedStyles } from '@/styles/layout';

import { useShopCategory, useSubcategoryPresses } from './subcategories';
import type { CategoryRow, SubcategoryRow } from './subcategories';

const ROW = { style: { paddingVertical: 8 } };

/** Opens a listing that has the pressed category and its siblings as tabs. */
function useOpenSiblings() {
  const getNode = useGetCategoryNodeById();
  const { navigate } = useRootNavigation();
  return ({ id }: SubcategoryRow, parent: CategoryRow) => {
    const node = getNode(Number(parent.id));
    if (!node) return;
    logEventWithParams('shopSubSubCategoryTap', { title: parent.name });
    const childrenCategories = [
      { id: Number(parent.id), name: commonTexts.viewAll },
      ...Object.entries(node.subCategories).map(([childId, { name }]) => ({ id: Number(childId), name })),
    ];
    const startingIndex = childrenCategories.findIndex(child => child.id === Number(id));
    navigate('ProductListingsScreen', { categoryName: parent.name, childrenCategories, startingIndex });
  };
}

/** The subcategories of any category, opened from outside the shop tab. */
export function ShopSubcategoryScreen() {
  const { parentCategoryId } = useRootRoute<'ShopSubcategoryScreen'>().params;
  const { node, rows, isLoading } = useShopCategory(parentCategoryId);
  const { pressRow, pressSubRow } = useSubcategoryPresses();
  const openSiblings = useOpenSiblings();

  const title = node?.name ?? '';
  const header = useMemo(
    () => ({ title, headerRight: defaultHeaderRight, headerLeft: secondaryHeaderLeft }),
    [title],
  );
  useRootStackSetOptions(header);

  if (isLoading) return <FullHeightLoading />;
  if (!node) return <FullError />;
  return (
    <MKContainer>
      <Accordion
        data={rows}
        listItemProps={{
          onPress: pressRow,
          renderListItem: ({ label }) => (
            <MKText color={label === commonTexts.newIn ? 'red' : 'gray101s'} text={label} />
          ),
          touchableProps: ROW,
        }}
        subListItemProps={{
          renderSubListItem: ({ subListItem, parentListItem }) => (
            <OpTouch
              onPress={() =>
                (ENABLE_MULTI_CAT_PLPS ? openSiblings : pressSubRow)(subListItem, parentListItem)
              }
              pLpx={convertWidth(40)}
              pVpx={DEFAULT_PAD_VERTICAL}
              style={SharedStyles.bottomListBorderLine}>
              <MKText color="gray101s" text={subListItem.label} />
            </OpTouch>
          ),
        }}
      />
    </MKContainer>
  );
}
