import { getSizeIdFromWishlistItem } from '@/catalog/model/sizes';
import type { WishlistLine } from '@/catalog/model/types';
import { getMostApplicableVariantConsideringBag } from '@/catalog/offers/variantChoice';
import { doGetProductDetails } from '@/catalog/products/operations';
import { getProductById } from '@/catalog/products/slice';
import type { Operation } from '@/store/actions';
import { withTimeLimit } from '@/utils/withTimeLimit';

import { doAddMarkedProduct } from '../operations';
import { getBagItems } from '../slice';
import { doAddToCart } from './useAddToCartPress';

/** How long, in ms, the latest details are waited for. Nothing in the bag can be ordered meanwhile. */
const LONGEST_READING = 10000;

type Options = {
  /** Whether it may come to others of its kind in the bag. */
  canRepeat: boolean;
};

/**
 * Adds a favourite in its size, from the merchant who sells that for less by now: the stored details may be from before a
 * sale. Returns "not in stock" if another size has to be chosen.
 */
export const doAddFavorite = (line: WishlistLine, { canRepeat }: Options) => {
  const { productId } = line;
  type Addition = Operation<boolean | undefined | 'not in stock'>;
  const add =
    (hasEnded: () => boolean): Addition =>
    async (dispatch, getState) => {
      const reading = dispatch(doGetProductDetails({ productId, forceFetch: true, isUnseen: true }));
      await withTimeLimit(reading, LONGEST_READING, () => undefined);
      if (hasEnded()) return undefined;

      const selectedSize = getProductById(getState().products, productId)?.sizes.find(
        ({ sizeId }) => sizeId === getSizeIdFromWishlistItem(line),
      );
      const { variant, isInBag, isAllQuantityAccountedFor } = getMostApplicableVariantConsideringBag({
        productId,
        selection: selectedSize,
        bagItems: getBagItems(getState().bag),
      });
      if (isAllQuantityAccountedFor || (isInBag && !canRepeat)) return undefined;
      if (!selectedSize || !variant) return 'not in stock';
      const status = isInBag ? 'adding quantity' : 'posting';
      return dispatch(doAddToCart({ selectedSize, variant, status, product: line }));
    };
  return doAddMarkedProduct(productId, add);
};
