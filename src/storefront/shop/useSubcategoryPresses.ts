import { logEventWithParams } from '@/analytics/events';
import { commonTexts } from '@/localization/texts/commonTexts';
import { sortTexts } from '@/localization/texts/sortTexts';
import { useRootNavigation } from '@/navigation/screenNavigation';

import type { CategoryRow, SubcategoryRow } from './categoryRows';

const NEWEST_FIRST = {
  label: sortTexts.newest,
  key: 'newest',
  params: [{ param: 'sort', value: 'newitems' }],
  isSelected: true,
};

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
