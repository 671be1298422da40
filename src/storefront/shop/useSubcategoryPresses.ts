import { logEventWithParams } from '@/analytics/events';
import { findSortOption } from '@/browse/sort/options';
import { commonTexts } from '@/localization/texts/commonTexts';
import { useRootNavigation } from '@/navigation/screenNavigation';

import type { CategoryRow, SubcategoryRow } from './categoryRows';

/** The sort that a list of what is new opens with. */
const NEWEST_FIRST = { ...findSortOption('newest')!, isSelected: true };

/** What a press on a category's rows does. */
export function useSubcategoryPresses() {
  const { navigate } = useRootNavigation();

  const pressRow = ({ id, name, label, subListData }: CategoryRow) => {
    if (subListData) return; // It has opened.
    const isViewAll = label.includes(commonTexts.viewAll);
    logEventWithParams(isViewAll ? 'viewAllShopCategoryTap' : 'shopSubCategoryTap', { title: name });
    navigate('ProductListingsScreen', {
      categoryName: name,
      categoryId: parseInt(id, 10),
      selectedSort: label === commonTexts.newIn ? NEWEST_FIRST : undefined,
    });
  };
  const pressSubRow = ({ id, name }: SubcategoryRow, parent: CategoryRow) => {
    logEventWithParams('shopSubSubCategoryTap', { title: name, parentTitle: parent.name });
    navigate('ProductListingsScreen', { categoryName: name, categoryId: parseInt(id, 10) });
  };
  return { pressRow, pressSubRow };
}
