import { useEffect } from 'react';

import { useFetchProductById } from '@/catalog/products/hooks';

import { useBagItems, useHasUnavailableItems } from '../hooks';

/**
 * Sees to the details of what is in the bag: a line knows neither what its size is called in the shop nor whether it
 * is in stock. Most have been stored when the shopper looked at the product, on this phone.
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
