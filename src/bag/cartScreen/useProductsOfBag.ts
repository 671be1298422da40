import { useEffect } from 'react';

import { useFetchProductById } from '@/catalog/products/hooks';

import { useBagItems, useHasUnavailableItems } from '../hooks';

/**
 * Fetches the details of the products in the bag, since its lines contain neither the shop's name of a size nor the
 * stock. Most details are already in the store.
 */
export function useProductsOfBag(): void {
  const lines = useBagItems();
  const hasUnavailableItems = useHasUnavailableItems();
  const fetchProduct = useFetchProductById();

  useEffect(() => {
    for (const productId of new Set(lines.map(line => line.productId))) {
      fetchProduct(productId, hasUnavailableItems);
    }
  }, [lines, hasUnavailableItems, fetchProduct]);
}
