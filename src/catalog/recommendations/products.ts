import { queryClient, querifyApiCall } from '@/api/queryClient';

import { isProductByIdResItem } from '../model/typeGuards';
import type { ProductDetails } from '../model/types';
import { fetchProductDetails } from '../requests/products';

const FRESH_FOR = 60000;

/** The product page keeps the details under the same key. */
const keyOf = (id: number) => `fetch-product-${id}-details`;

/** What is known already; nothing when that is nothing. */
export function getCachedProducts(ids: number[] = []): ProductDetails[] | undefined {
  const known = ids
    .map(id => queryClient.getQueryData<ProductDetails>([keyOf(id)]))
    .filter(isProductByIdResItem);
  return known.length > 0 ? known : undefined;
}

/** Those of the products that the platform has, in the order of their ids. */
export async function loadProducts(ids: number[]): Promise<ProductDetails[]> {
  const answers = await Promise.allSettled(
    ids.map(id =>
      querifyApiCall({ queryKey: keyOf(id), queryFn: () => fetchProductDetails(id), staleTime: FRESH_FOR }),
    ),
  );
  return answers
    .map(answer => (answer.status === 'fulfilled' ? answer.value : undefined))
    .filter(isProductByIdResItem);
}
