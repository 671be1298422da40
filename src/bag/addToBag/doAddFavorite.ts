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

/** How long, in ms, a favourite whose details are stored waits for the latest ones. */
const LONGEST_READING = 5000;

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
  const addition: Operation<boolean | undefined | 'not in stock'> = async (dispatch, getState) => {
    const findSize = () =>
      getProductById(getState().products, productId)?.sizes.find(
        ({ sizeId }) => sizeId === getSizeIdFromWishlistItem(line),
      );
    const reading = dispatch(doGetProductDetails({ productId, forceFetch: true }));
    await (findSize() ? withTimeLimit(reading, LONGEST_READING, () => undefined) : reading);

    const selectedSize = findSize();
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
  return doAddMarkedProduct(productId, addition);
};
