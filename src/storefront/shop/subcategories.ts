import { useMemo } from 'react';

import { logEventWithParams } from '@/analytics/events';
import { findSortOption } from '@/browse/sort/options';
import { useCategoryNode } from '@/catalog/categories/hooks';
import type { CategoryNode } from '@/catalog/categories/tree';
import { commonTexts } from '@/localization/texts/commonTexts';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { useStoreSelector } from '@/store/hooks';

type CategoryFields = Omit<CategoryNode, 'subCategories'>;

export interface SubcategoryRow extends CategoryFields {
  /** The category's. */
  id: string;
  label: string;
}

export interface CategoryRow extends SubcategoryRow {
  /** Rows that show when this one opens. */
  subListData?: SubcategoryRow[];
}

const getFields = ({ name, gender, uuid }: CategoryNode): CategoryFields => ({ name, gender, uuid });

/** In ascending order of their ids, because objects sort numeric keys. */
const getChildren = ({ subCategories }: CategoryNode): [id: string, node: CategoryNode][] =>
  Object.entries(subCategories);

const makeRow = ([id, node]: [string, CategoryNode], label = node.name): SubcategoryRow => ({
  ...getFields(node),
  id,
  label,
});

function transformSubCategories(entry: [string, CategoryNode]): CategoryRow {
  const children = getChildren(entry[1]);
  if (children.length === 0) return makeRow(entry);
  const subListData = [makeRow(entry, commonTexts.viewAll), ...children.map(child => makeRow(child))];
  return { ...makeRow(entry), subListData };
}

/** Converts a category into rows: "All", "New arrivals", then its subcategories. */
function transformCategories(node: CategoryNode | undefined, parentId: number): CategoryRow[] {
  if (!node) return [];
  const entry: [string, CategoryNode] = [String(parentId), node];
  return [
    makeRow(entry, `${commonTexts.viewAll} ${node.name}`),
    makeRow(entry, commonTexts.newIn),
    ...getChildren(node).map(transformSubCategories),
  ];
}

/** A category with its rows. `isLoading` ends when the categories are there, whether it's among them or not. */
export function useShopCategory(categoryId: number) {
  const node = useCategoryNode(categoryId);
  const isLoading = useStoreSelector(({ categories }) => categories.isLoading);
  const rows = useMemo(() => transformCategories(node, categoryId), [node, categoryId]);
  return { node, rows, isLoading: !node && isLoading };
}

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
