import { getProductId } from '@/catalog/model/identity';
import { getValueOfBagItemAttribute } from '@/catalog/model/sizes';
import type { BagLine } from '@/catalog/model/types';
import type { Operation } from '@/store/actions';

import type { BagProduct } from '../bag/analytics';
import { findOffer } from '../bag/findOffer';
import { doDeleteBagItem } from '../bag/operations/doDeleteBagItem';
import { doFetchBagDetails } from '../bag/operations/doFetchBagDetails';
import { doPatchBagItem } from '../bag/operations/doPatchBagItem';
import { doPostBagItem } from '../bag/operations/doPostBagItem';
import { getBagItems, getDoesBagHaveError } from '../bag/selectors';

type SizeChange = {
  product: BagProduct;
  /** The line that holds the unit now. */
  item: BagLine;
  merchantId: number;
  size: number;
  scale: number;
};

/** Moves one unit of a line to another size. The bag keeps its number of units, whatever fails. */
export const doChangeSize =
  ({ product, item, merchantId, size, scale }: SizeChange): Operation =>
  async (dispatch, getState) => {
    const productId = getProductId(product);
    const target = findOffer(getBagItems(getState().bag), { productId, merchantId, size });
    const isLastUnit = item.quantity === 1;

    if (!target && isLastUnit && merchantId === item.merchantId) {
      const options = { merchantId, changeInQuantity: 0, size, scale, bagItemBeingEdited: item };
      await dispatch(doPatchBagItem(product, options));
    } else {
      if (target) {
        await dispatch(doPatchBagItem(target, { merchantId, changeInQuantity: 1, size, scale }));
      } else {
        await dispatch(doPostBagItem(product, { productId, merchantId, quantity: 1, size, scale }));
      }
      // Without the new unit the old one stays.
      if (!getDoesBagHaveError(getState().bag)) {
        if (target || isLastUnit) await dispatch(doDeleteBagItem(item));
        else
          await dispatch(
            doPatchBagItem(product, {
              merchantId: item.merchantId,
              changeInQuantity: -1,
              size: Number(getValueOfBagItemAttribute(item, 'Size')),
              scale: Number(getValueOfBagItemAttribute(item, 'Scale')),
              bagItemBeingEdited: item,
            }),
          );
      }
    }
    await dispatch(doFetchBagDetails());
  };
