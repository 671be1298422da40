import { useCallback, useMemo } from 'react';
import { createSelector } from 'reselect';

import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import { doGetCategoriesSizeScales } from './operations';
import {
  getAllCategories,
  getCategoriesSizeScaleByIdData,
  getCategoriesWithoutSizeScale,
  getTopCategories,
} from './slice';
import type { CategoriesState, SizeFacetGroup } from './slice';
import { findCategoryNode, makeCategoryTree } from './tree';

const getCategoryTree = createSelector(
  [(categories: CategoriesState) => getAllCategories(categories).result],
  categories => makeCategoryTree(categories),
);

const useCategories = <Value>(select: (categories: CategoriesState) => Value) =>
  useStoreSelector(state => select(state.categories));

export function useCategoryNode(categoryId: number) {
  const tree = useCategories(getCategoryTree);
  return useMemo(() => findCategoryNode(tree, categoryId), [tree, categoryId]);
}

export function useGetCategoryNodeById() {
  const tree = useCategories(getCategoryTree);
  return useCallback((categoryId: number) => findCategoryNode(tree, categoryId), [tree]);
}

export const useTopCategories = () => useCategories(getTopCategories);

export function useGetSizeScaleById() {
  const scales = useCategories(getCategoriesSizeScaleByIdData);
  return useCallback((categoryId: number) => scales[categoryId], [scales]);
}

export const useSizeScaleById = (categoryId: number) =>
  useCategories(categories => getCategoriesSizeScaleByIdData(categories)[categoryId]);

export function useDoFetchCategoriesSizeScales() {
  const dispatch = useStoreDispatch();
  return useCallback(
    (categoryIds: number[]) => void dispatch(doGetCategoriesSizeScales(categoryIds)),
    [dispatch],
  );
}

export function useGetTopCategoriesWithoutSizeScale() {
  const categories = useCategories(state => state);
  return useCallback(
    (facetGroups: readonly SizeFacetGroup[]) => getCategoriesWithoutSizeScale(categories, facetGroups),
    [categories],
  );
}
