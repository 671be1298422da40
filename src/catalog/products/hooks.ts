/*
 * Gives components the stored products and the means to fetch them. The reading hooks pass the
 * products part of the store to a selector and render again when its result changes. The fetching
 * hooks return stable callbacks that dispatch the details operation, whose outcome comes back
 * through the store and not through the callback.
 */
import { useCallback, useEffect, useMemo } from 'react';

import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import { findProductLabel } from '../model/labels';
import { isProductByIdResItem } from '../model/types';
import type { Product, ProductDetails } from '../model/types';
import { doGetProductDetails } from './operations';
import {
  getIsAnyProductLoading,
  getIsProductLoading,
  getIsProductOld,
  getProductById,
  getProductSizeScaleByProductId,
  getTotalProductState,
} from './slice';

type Id = number | undefined;

export const useProduct = (productId: Id) =>
  useStoreSelector(({ products }) => getTotalProductState(products, productId));

/**
 * Returns a lookup function for ids that are known only later, as in a loop or a handler, where no
 * hook may be called. Any change of the products part gives a new function, and so a new render.
 */
export function useProductDetailsById() {
  const products = useStoreSelector(state => state.products);
  return useCallback((productId: number) => getProductById(products, productId), [products]);
}

export function useIsProductLoadingById() {
  const products = useStoreSelector(state => state.products);
  return useCallback((productId: number) => getIsProductLoading(products, productId), [products]);
}

export const useIsProductLoading = (productId: Id) =>
  useStoreSelector(({ products }) => getIsProductLoading(products, productId));

export const useIsAnyProductLoading = () =>
  useStoreSelector(({ products }) => getIsAnyProductLoading(products));

/** In the order of their ids; products without stored details are left out. */
export function useListOfProductsById(productIds?: readonly number[]): ProductDetails[] {
  // Selects the details alone, so a change that touches only other parts of the slice causes no
  // render here.
  const byId = useStoreSelector(({ products }) => products.byId);
  // An unknown id adds nothing and a repeated one appears again: [3, 5, 3] without details of 5
  // gives product 3 twice. The ids should be a stable array, since a new one on each render
  // defeats the memo.
  return useMemo(() => (productIds ?? []).flatMap(id => byId[id] ?? []), [productIds, byId]);
}

export const useProductSizeScale = (productId: Id) =>
  useStoreSelector(({ products }) => getProductSizeScaleByProductId(products, productId));

/** Its label changes with the stored details of the product. */
export const useProductLabel = (product?: Product | null) =>
  useStoreSelector(({ products }) => findProductLabel(product, () => products));

/**
 * Forces by default, unlike the operation itself, which leaves a stored product alone unless told
 * otherwise.
 */
export function useFetchProductById() {
  const dispatch = useStoreDispatch();
  return useCallback(
    (productId: number, forceFetch = true) => void dispatch(doGetProductDetails({ productId, forceFetch })),
    [dispatch],
  );
}

/**
 * Without an id the callback does nothing, so it can be used before the product is known.
 */
export function useFetchProduct({ productId, forceFetch = true }: { productId: Id; forceFetch?: boolean }) {
  const fetchProduct = useFetchProductById();
  return useCallback(() => {
    if (productId !== undefined) fetchProduct(productId, forceFetch);
  }, [fetchProduct, productId, forceFetch]);
}

/** Stored details are shown at once, and fetched again when they are old. */
export function useFetchOldDetails(product: Product) {
  // A product in another form than the details response gives no id, and then nothing is fetched.
  const productId = isProductByIdResItem(product) ? product.result.id : undefined;
  const isOld = useStoreSelector(({ products }) => getIsProductOld(products, productId));
  const fetchProduct = useFetchProduct({ productId });
  // Runs when the age flag or the product id changes, not on each render, so a failed fetch that
  // leaves the flag set isn't repeated endlessly.
  useEffect(() => {
    if (isOld) fetchProduct();
  }, [isOld, fetchProduct]);
}
