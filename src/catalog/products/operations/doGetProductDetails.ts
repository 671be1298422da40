import { querifyApiCall } from '@/api/queryClient';
import type { Operation } from '@/store/actions';

import { fetchProductDetails } from '../../requests/products';
import { toFailureText } from '../../requests/toFailureText';
import {
  doForgetProducts,
  doGetProductDetailsFailure,
  doGetProductDetailsRequest,
  doGetProductDetailsSuccess,
} from '../actions';
import { getProductById, getProductIdsToForget } from '../selectors';
import { doGetProductSizeScale } from './doGetProductSizeScale';

type Options = {
  productId: number;
  /** Fetch also a product that is stored. */
  forceFetch?: boolean;
};

/** The bag shows more of a product than its lines hold, so the products in it stay. */
const doForgetOldProducts = (): Operation => async (dispatch, getState) => {
  const { products, bag } = getState();
  const old = getProductIdsToForget(products, bag.data?.items.map(({ productId }) => productId) ?? []);
  if (old.length > 0) dispatch(doForgetProducts(old));
};

/** Never fails to its caller: the slice tells how it went. */
export const doGetProductDetails =
  ({ productId, forceFetch = false }: Options): Operation =>
  async (dispatch, getState) => {
    if (getProductById(getState().products, productId) && !forceFetch) return;

    dispatch(doGetProductDetailsRequest(productId));
    try {
      const res = await querifyApiCall({
        queryKey: `fetch-product-${productId}-details`,
        queryFn: () => fetchProductDetails(productId),
      });
      dispatch(doGetProductDetailsSuccess({ productId, res }));
      void dispatch(doGetProductSizeScale(productId));
      void dispatch(doForgetOldProducts());
    } catch (error) {
      dispatch(doGetProductDetailsFailure({ productId, error: toFailureText(error) }));
    }
  };
