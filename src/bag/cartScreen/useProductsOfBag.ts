import { useFocusEffect } from '@react-navigation/native';
import { focusManager } from '@tanstack/react-query';
import { useCallback } from 'react';

import { useFetchProductById } from '@/catalog/products/hooks';

import { useBagItemProductIds, useHasUnavailableItems } from '../hooks';

/**
 * Fetches the details of the products in the bag, since its lines contain neither the shop's name of a size nor the
 * stock: whenever the shopper looks at the bag, and when there are others in it. Most details are already in the store.
 */
export function useProductsOfBag(): void {
  // As a text, because each answer brings a new list.
  const productIds = [...new Set(useBagItemProductIds())].join();
  const hasUnavailableItems = useHasUnavailableItems();
  const fetchProduct = useFetchProductById();

  useFocusEffect(
    useCallback(() => {
      const fetchAll = () => {
        for (const id of productIds.split(',').filter(Boolean)) fetchProduct(Number(id), hasUnavailableItems);
      };
      fetchAll();
      return focusManager.subscribe(fetchAll);
    }, [productIds, hasUnavailableItems, fetchProduct]),
  );
}
