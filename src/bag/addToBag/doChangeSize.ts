import { getProductId } from '@/catalog/model/identity';
import type { BagLine } from '@/catalog/model/types';
import type { Operation } from '@/store/actions';

import type { BagProduct } from '../analytics';
import {
  doChangeMarkedLine,
  doDeleteBagItem,
  doFetchBagDetails,
  doPatchBagItem,
  doPostBagItem,
} from '../operations';
import type { NewBagItem } from '../requests';
import { findOffer, getBagItemByItemId, getBagItems, getIsBagProductLoading } from '../slice';

type SizeChange = {
  product: BagProduct;
  /** The line that holds the unit now. */
  item: BagLine;
  merchantId: number;
  size: number;
  scale: number;
};

/** Removes the old unit. If that fails, it removes the new one again, because the shopper wants only one of them. */
const doRemoveOldUnit =
  (old: BagLine, newUnit: NewBagItem): Operation<boolean> =>
  (dispatch, getState) => {
    const removeNewUnit = async () => {
      // The old one may have gone after all.
      await dispatch(doFetchBagDetails());
      const { bag } = getState();
      const isOldLeft = !bag.error && getBagItemByItemId(bag, old.id)?.quantity === old.quantity;
      const added = findOffer(getBagItems(bag), newUnit);
      if (isOldLeft && added) await dispatch(doDeleteBagItem(added));
    };
    return dispatch(doDeleteBagItem(old, removeNewUnit));
  };

const doMoveUnit =
  ({ product, item: { id }, merchantId, size, scale }: SizeChange): Operation =>
  async (dispatch, getState) => {
    const productId = getProductId(product);
    // Another device may have changed the line.
    await dispatch(doFetchBagDetails());
    const { bag } = getState();
    const item = getBagItemByItemId(bag, id);
    if (bag.error || !item) return;

    const chosen = { merchantId, size, scale };
    const newUnit = { ...chosen, productId, quantity: 1 };
    const target = findOffer(getBagItems(bag), newUnit);
    const addNewUnit = () =>
      dispatch(
        target ? doPatchBagItem(target, { ...chosen, changeInQuantity: 1 }) : doPostBagItem(product, newUnit),
      );

    const isChanged =
      !target && item.quantity === 1 && merchantId === item.merchantId
        ? await dispatch(
            doPatchBagItem(product, { ...chosen, changeInQuantity: 0, bagItemBeingEdited: item }),
          )
        : (await addNewUnit()) && (await dispatch(doRemoveOldUnit(item, newUnit)));
    // Not after a failure, because fetching would clear the error before the shopper has seen it.
    if (isChanged) dispatch(doFetchBagDetails()).catch(() => undefined);
  };

/** Moves one unit of a line to another size. Ignores another tap while the product is being changed. */
export const doChangeSize =
  (change: SizeChange): Operation =>
  async (dispatch, getState) => {
    if (getIsBagProductLoading(getState().bag, getProductId(change.product))) return;
    await dispatch(doChangeMarkedLine(change.item, 'editing', doMoveUnit(change)));
  };
