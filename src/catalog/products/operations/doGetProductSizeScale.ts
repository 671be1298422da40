/*
 * Reads the scale from a product's stored details, asks the platform for its mapping to US sizes
 * and files the answer under the product id. The details have to be in the store first, as without
 * them it returns silently. Progress and errors go to the store as actions.
 */
import { querifyApiCall } from '@/api/queryClient';
import type { Operation } from '@/store/actions';

import { AttributeTypes, Description } from '../../model/enumerations';
import type { ProductDetails } from '../../model/types';
import { fetchProductSizeScale } from '../../requests/products';
import { toFailureText } from '../../requests/toFailureText';
import {
  doGetProductSizeScaleFailure,
  doGetProductSizeScaleRequest,
  doGetProductSizeScaleSuccess,
} from '../actions';
import { getTotalProductState } from '../selectors';

/** All variants of a product are measured alike. */
function findScale({ result: { variants } }: ProductDetails): string | undefined {
  const [first] = variants;
  if (!first) throw new Error('The product has no variants');
  // Either mark is enough; a variant without such an attribute gives undefined.
  return first.attributes.find(
    ({ type, description }) => description === Description.Scale || type === AttributeTypes.Scale,
  )?.value;
}

/** Asks once per product how the platform's size positions read in US sizes. Never fails to its caller. */
export const doGetProductSizeScale =
  (productId: number): Operation =>
  async (dispatch, getState) => {
    const { product, sizeScale } = getTotalProductState(getState().products, productId);
    // A failure leaves neither data nor a loading mark, so the next call tries again.
    if (!product || sizeScale?.isLoading || sizeScale?.data) return;

    // The search for the scale stands inside, so that a product without variants ends as a stored
    // failure and not as a rejection.
    try {
      const scale = findScale(product);
      if (scale === undefined) return;
      const { brand, gender } = product.result;
      // Comes after the scale is known, since the early return above would otherwise leave the
      // product loading for good.
      dispatch(doGetProductSizeScaleRequest(productId));
      const sizeScaleRes = await querifyApiCall({
        queryKey: `fetch-product-${productId}-size-scale`,
        queryFn: () => fetchProductSizeScale({ brand: brand.id, gender, sizescale: scale }),
      });
      dispatch(doGetProductSizeScaleSuccess({ productId, sizeScaleRes }));
    } catch (error) {
      dispatch(doGetProductSizeScaleFailure({ productId, error: toFailureText(error) }));
    }
  };
