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
    // Ignores a second tap while the first change is running.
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
    // Not after a failure, because fetching would clear the error before the shopper has seen it.
    if (isChanged) await dispatch(doFetchBagDetails());
  };
