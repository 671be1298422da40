import { toFailure } from '@/api/errors/failure';
import { acceptGone } from '@/api/errors/failureKinds';
import { querifyApiCall } from '@/api/queryClient';
import { getCatalogRegion } from '@/localization/locale';
import type { Operation } from '@/store/actions';

import { AttributeTypes, Description } from '../model/enumerations';
import type { ProductDetails } from '../model/types';
import { fetchProductDetails, fetchProductSizeScale } from '../requests/products';
import * as slice from './slice';

/** All variants of a product are measured alike. */
function findScale({ result: { variants } }: ProductDetails): string | undefined {
  const [first] = variants;
  if (!first) throw new Error('The product has no variants');
  return first.attributes.find(
    ({ type, description }) => description === Description.Scale || type === AttributeTypes.Scale,
  )?.value;
}

const A_MINUTE = 60_000;

/**
 * Fetches how the platform's size positions map to US sizes, which may be renumbered: once a minute at most, since all
 * products of the bag ask at each look at it. Until then, and after a failure, the last mapping counts. Never throws.
 */
export const doGetProductSizeScale =
  (productId: number): Operation =>
  async (dispatch, getState) => {
    const { product, sizeScale } = slice.getTotalProductState(getState().products, productId);
    if (!product || sizeScale?.isLoading) return;

    try {
      const scale = findScale(product);
      if (scale === undefined) return;
      const { brand, gender } = product.result;
      const query = { brand: brand.id, gender, sizescale: scale };
      // A mapping that stays the same isn't worth a write of the whole state.
      const former = sizeScale?.data;
      if (!former) dispatch(slice.doGetProductSizeScaleRequest(productId));
      const sizeScaleRes = await querifyApiCall({
        queryKey: ['fetch-size-scale', query],
        // Not every scale has one.
        queryFn: async () => (await fetchProductSizeScale(query).catch(acceptGone)) ?? [],
        staleTime: A_MINUTE,
      });
      if (JSON.stringify(sizeScaleRes) === JSON.stringify(former)) return;
      dispatch(slice.doGetProductSizeScaleSuccess({ productId, sizeScaleRes }));
    } catch (error) {
      dispatch(slice.doGetProductSizeScaleFailure({ productId, error: toFailure(error) }));
    }
  };

/** Products in the bag are kept, because the bag shows details that its lines don't contain. */
const doForgetOldProducts = (): Operation => async (dispatch, getState) => {
  const { products, bag } = getState();
  const inBag = bag.data?.items.map(({ productId }) => productId) ?? [];
  const old = slice.getProductIdsToForget(products, inBag);
  if (old.length > 0) dispatch(slice.doForgetProducts(old));
};

type Options = {
  productId: number;
  /** Fetch also a product that is stored, and not only its size scale. */
  forceFetch?: boolean;
  /** No screen shows that it is loading, or waits for it. */
  isUnseen?: boolean;
};

/** Never throws: errors are in the slice. */
export const doGetProductDetails =
  ({ productId, forceFetch = false, isUnseen = false }: Options): Operation =>
  async (dispatch, getState) => {
    if (slice.getProductById(getState().products, productId) && !forceFetch) {
      void dispatch(doGetProductSizeScale(productId));
      return;
    }

    if (!isUnseen) dispatch(slice.doGetProductDetailsRequest(productId));
    try {
      const res = await querifyApiCall({
        queryKey: `fetch-product-${productId}-details`,
        queryFn: () => fetchProductDetails(productId),
      });
      dispatch(slice.doGetProductDetailsSuccess({ productId, res }));
      void dispatch(doGetProductSizeScale(productId));
      void dispatch(doForgetOldProducts());
    } catch (error) {
      dispatch(slice.doGetProductDetailsFailure({ productId, error: toFailure(error) }));
    }
  };

/** Products that were stored before the phone's region changed have prices in another currency. */
export const doDropProductsOfOtherRegion = (): Operation => async (dispatch, getState) => {
  const { region } = getState().products;
  if (region && region !== getCatalogRegion()) dispatch(slice.doClearProductStore());
};
