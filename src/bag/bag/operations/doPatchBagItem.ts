import { getProductId } from '@/catalog/model/identity';
import { getValueOfBagItemAttribute } from '@/catalog/model/sizes';
import type { BagLine } from '@/catalog/model/types';
import { getBagId } from '@/session/slices/profile';
import type { Operation } from '@/store/actions';

import { doPatchBagItemFailure, doPatchBagItemRequest, doPatchBagItemSuccess } from '../actions';
import { doReportBagChange, logAddCartItemError } from '../analytics';
import type { BagProduct } from '../analytics';
import { findOffer } from '../findOffer';
import { platformBag } from '../platformBag';
import { postBagItem, setBagItem } from '../requests';
import { getBagItems, getIsBagItemLoading } from '../selectors';

type Options = {
  merchantId: number;
  /** Units more, or less; 0 for a change of the size alone. */
  changeInQuantity: number;
  size: number;
  scale: number;
  /** Without it, the line that holds this offer is changed. */
  bagItemBeingEdited?: BagLine;
};

/** Changes a line of the bag. Answers whether it is changed; the slice tells screens. */
export const doPatchBagItem =
  (product: BagProduct, options: Options): Operation<boolean> =>
  async (dispatch, getState) => {
    const { merchantId, changeInQuantity, size, scale, bagItemBeingEdited } = options;
    const { user, bag } = getState();
    const bagId = getBagId(user);
    const offer = { productId: getProductId(product), merchantId, size, scale };
    const item = bagItemBeingEdited ?? findOffer(getBagItems(bag), offer);
    if (!item) {
      throw new Error('This should not be a patch request. No matching item found in cart.');
    }
    // A second tap before the first has been answered means the same change.
    if (getIsBagItemLoading(bag, item.id)) return false;

    const findItem = (lines: BagLine[]) => lines.find(({ id }) => id === item.id);
    let quantity: number | undefined;

    dispatch(doPatchBagItemRequest(item.id));
    try {
      const res = await platformBag.change(getState, {
        send: async id => {
          const current = findItem((await platformBag.read(getState)).items);
          if (!current && changeInQuantity > 0) {
            return postBagItem(id, { ...offer, quantity: changeInQuantity });
          }
          if (!current) throw new Error('The line has been removed meanwhile');
          quantity = current.quantity + changeInQuantity;
          return setBagItem({ bagId: id, itemId: item.id, quantity, size, scale });
        },
        isDone: ({ items }) => {
          const current = findItem(items);
          if (!current) return quantity === 0;
          return (
            current.quantity === quantity && getValueOfBagItemAttribute(current, 'Size') === String(size)
          );
        },
      });
      void dispatch(doReportBagChange({ product, bag: res, actionType: 'addToCart' }));
      dispatch(doPatchBagItemSuccess({ item, res }));
      return true;
    } catch (error) {
      logAddCartItemError(product, bagId);
      dispatch(doPatchBagItemFailure({ item, error }));
      return false;
    }
  };
