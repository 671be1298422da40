import { createSelector } from 'reselect';

import type { ProductDetails } from '../model/types';
import type { SizeScaleMapping } from '../requests/products';
import type { ProductMeta, ProductsState, SizeScaleEntry } from './reducer';

type Id = number | undefined;

/** One product as screens read it. */
export type TotalProductState = {
  product?: ProductDetails;
  isLoading: boolean;
  /** Of the last fetch; "" without one. */
  errorMessage?: string;
  meta?: ProductMeta;
  sizeScale?: SizeScaleEntry;
};

const find = <Value>(map: Record<number, Value>, id: Id): Value | undefined => (id ? map[id] : undefined);

/** All below take the `products` slice. */
export const getProductById = ({ byId }: ProductsState, id: Id) => find(byId, id);
export const getIsProductLoading = ({ loadingById }: ProductsState, id: Id) => find(loadingById, id) === true;

export const getIsAnyProductLoading = createSelector(
  [({ loadingById }: ProductsState) => loadingById],
  loadingById => Object.values(loadingById).some(Boolean),
);

export const getProductSizeScaleByProductId = ({ sizeScaleById }: ProductsState, id: Id) =>
  find(sizeScaleById, id);
export const getProductSizeScaleDataByProductId = (
  products: ProductsState,
  id: Id,
): SizeScaleMapping | undefined => getProductSizeScaleByProductId(products, id)?.data;

/** The same record as long as nothing of the product changes. */
export const getTotalProductState: (products: ProductsState, id: Id) => TotalProductState = createSelector(
  [
    getProductById,
    getIsProductLoading,
    ({ errors }: ProductsState, id: Id) => (id ? errors[id] : ''),
    ({ meta }: ProductsState, id: Id) => find(meta, id),
    getProductSizeScaleByProductId,
  ],
  (product, isLoading, errorMessage, meta, sizeScale) => ({
    product,
    isLoading,
    errorMessage,
    meta,
    sizeScale,
  }),
);

/** A details record takes some 25 kB, and the whole state is written anew at every change. */
const MOST_KEPT = 25;

/** The products that were not asked for in a long time and that nobody needs. */
export function getProductIdsToForget({ byId, meta }: ProductsState, neededIds: readonly number[]): string[] {
  const needed = new Set(neededIds.map(String));
  const receivedAt = (id: string) => meta[id]?.updatedAt ?? 0;
  return Object.keys(byId)
    .sort((a, b) => receivedAt(b) - receivedAt(a))
    .slice(MOST_KEPT)
    .filter(id => !needed.has(id));
}
