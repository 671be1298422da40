import { getProductId } from '@/catalog/model/identity';
import type { BagLine } from '@/catalog/model/types';
import type { Operation } from '@/store/actions';

import { findOffer, getBagItems, getIsBagItemLoading } from '../slice';
import { doDeleteBagItem, doFetchBagDetails, doPatchBagItem, doPostBagItem } from '../operations';
import type { BagProduct } from '../analytics';

type SizeChange = {
  product: BagProduct;
  /** The line that holds the unit now. */
  item: BagLine;
  merchantId: number;
  size: number;
  scale: number;
};

/** Moves one unit of a line to another size. */
export const doChangeSize =
  ({ product, item, merchantId, size, scale }: SizeChange): Operation =>
  async (dispatch, getState) => {
    const { bag } = getState();
    const productId = getProductId(product);
    const target = findOffer(getBagItems(bag), { productId, merchantId, size });
    // A second tap before the first has been answered means the same change.
    if (getIsBagItemLoading(bag, item.id) || getIsBagItemLoading(bag, target?.id)) return;

    const isLastUnit = item.quantity === 1;
    const chosen = { merchantId, size, scale };

    const addNewUnit = () =>
      dispatch(
        target
          ? doPatchBagItem(target, { ...chosen, changeInQuantity: 1 })
          : doPostBagItem(product, { ...chosen, productId, quantity: 1 }),
      );

    const isChanged =
      !target && isLastUnit && merchantId === item.merchantId
        ? await dispatch(
            doPatchBagItem(product, { ...chosen, changeInQuantity: 0, bagItemBeingEdited: item }),
          )
        : (await addNewUnit()) && (await dispatch(doDeleteBagItem(item)));
    // The next fetch makes the slice forget a failure, of which the shopper has yet to read.
    if (isChanged) await dispatch(doFetchBagDetails());
  };
