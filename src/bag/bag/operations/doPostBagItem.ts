import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { getBagId } from '@/session/slices/profile';
import type { Operation } from '@/store/actions';

import { doPostBagItemFailure, doPostBagItemRequest, doPostBagItemSuccess } from '../actions';
import { doReportBagChange, logAddCartItemError } from '../analytics';
import type { BagProduct } from '../analytics';
import { findOffer } from '../findOffer';
import { platformBag } from '../platformBag';
import { postBagItem } from '../requests';
import { getBagItems } from '../selectors';
import type { NewBagItem } from '../types';

/** Puts an offer into the bag. Answers whether it is there; the slice tells screens. */
export const doPostBagItem =
  (product: BagProduct, item: NewBagItem): Operation<boolean> =>
  async (dispatch, getState) => {
    const { user, bag } = getState();
    const bagId = getBagId(user);
    const unitsBefore = findOffer(getBagItems(bag), item)?.quantity ?? 0;

    dispatch(doPostBagItemRequest(item));
    try {
      const res = await platformBag.change(getState, {
        queryKey: ['post-bag-item', item],
        send: id => postBagItem(id, item),
        isDone: ({ items }) => (findOffer(items, item)?.quantity ?? 0) > unitsBefore,
      });
      performLayoutAnimation();
      void dispatch(doReportBagChange({ product, bag: res, actionType: 'addToCart' }));
      dispatch(doPostBagItemSuccess({ item, res }));
      return true;
    } catch (error) {
      logAddCartItemError(product, bagId);
      dispatch(doPostBagItemFailure({ item, error }));
      return false;
    }
  };
