import { useMemo } from 'react';

import { useCategoryNode } from '@/catalog/categories/hooks';
import { useStoreSelector } from '@/store/hooks';

import { transformCategories } from './categoryRows';

/** A category with its rows. `isLoading` ends when the categories are there, whether it's among them or not. */
export function useShopCategory(categoryId: number) {
  const node = useCategoryNode(categoryId);
  const isLoading = useStoreSelector(({ categories }) => categories.isLoading);
  const rows = useMemo(() => transformCategories(node, categoryId), [node, categoryId]);
  return { node, rows, isLoading: !node && isLoading };
}
