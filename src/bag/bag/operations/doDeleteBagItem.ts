import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { getValueOfBagItemAttribute } from '@/catalog/model/sizes';
import type { BagLine } from '@/catalog/model/types';
import { getBagId } from '@/session/slices/profile';
import type { Operation } from '@/store/actions';

import { doDeleteBagItemFailure, doDeleteBagItemRequest, doDeleteBagItemSuccess } from '../actions';
import { doReportBagChange } from '../analytics';
import { platformBag } from '../platformBag';
import { setBagItem } from '../requests';

/**
 * Takes one unit of a line out of the bag, and with the last one the line. Answers whether it is gone; the slice tells
 * screens.
 */
export const doDeleteBagItem =
  (item: BagLine): Operation<boolean> =>
  async (dispatch, getState) => {
    getBagId(getState().user);
    const itemId = item.id;

    const findItem = (lines: BagLine[]) => lines.find(({ id }) => id === itemId);
    let unitsLeft = 0;

    dispatch(doDeleteBagItemRequest(itemId));
    try {
      const res = await platformBag.change(getState, {
        queryKey: ['delete-bag-item', [itemId]],
        send: async bagId => {
          const current = await platformBag.read(getState);
          const line = findItem(current.items);
          if (!line) return current;
          unitsLeft = (line.quantity || 1) - 1;
          const size = Number(getValueOfBagItemAttribute(line, 'Size'));
          const scale = Number(getValueOfBagItemAttribute(line, 'Scale'));
          return setBagItem({ bagId, itemId, quantity: unitsLeft, size, scale });
        },
        isDone: ({ items }) => (findItem(items)?.quantity ?? 0) <= unitsLeft,
      });
      void dispatch(doReportBagChange({ product: item, bag: res, actionType: 'removeFromCart' }));
      performLayoutAnimation();
      dispatch(doDeleteBagItemSuccess({ itemId, res }));
      return true;
    } catch (error) {
      dispatch(doDeleteBagItemFailure({ itemId, error }));
      return false;
    }
  };
