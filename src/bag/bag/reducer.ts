import type { BagLine } from '@/catalog/model/types';
import { doLoginSuccess, doPostGuestUserSuccess } from '@/session/actions';
import type { Action } from '@/store/actions';

import type { Failure } from '@/api/errors/failure';
import * as types from './actions';
import { emptyBagData } from './emptyBagData';
import type { BagData, BagItemLoadingState, BagState, NewBagItem } from './types';

export type { BagState } from './types';

declare module '@/store/rootState' {
  interface RootState {
    bag: BagState;
  }
}

export const INITIAL_BAG_STATE: BagState = {
  error: '',
  isLoading: false,
  loadingByProductId: {},
  loadingStateByItemId: {},
  data: null,
};

/** Every action has the members that its type calls for. */
type Payload = { item: NewBagItem & BagLine; itemId: string; res: BagData };

const begin = (state: BagState): BagState => ({ ...state, error: '', isLoading: true });
const succeed = (state: BagState, data: BagData): BagState => ({
  ...state,
  error: '',
  isLoading: false,
  data,
});
const fail = (state: BagState, error: unknown): BagState => ({
  ...state,
  error: error as Failure,
  isLoading: false,
});

const markProduct = (state: BagState, productId: number, isLoading: boolean): BagState => ({
  ...state,
  loadingByProductId: { ...state.loadingByProductId, [productId]: isLoading },
});
const markLine = (state: BagState, itemId: string, loading: BagItemLoadingState): BagState => ({
  ...state,
  loadingStateByItemId: { ...state.loadingStateByItemId, [itemId]: loading },
});
function unmarkLine(state: BagState, itemId: string): BagState {
  const { [itemId]: _gone, ...loadingStateByItemId } = state.loadingStateByItemId;
  return { ...state, loadingStateByItemId };
}

export function bagReducer(state: BagState = INITIAL_BAG_STATE, { type, payload, error }: Action): BagState {
  const { item, itemId, res } = (payload ?? {}) as Payload;
  switch (type) {
    case types.FETCH_BAG_DETAILS_REQUEST:
      return begin(state);
    case types.FETCH_BAG_DETAILS_SUCCESS:
      return { ...succeed(state, res), loadingByProductId: {} };
    case types.FETCH_BAG_DETAILS_FAILURE:
      return { ...fail(state, error), loadingByProductId: {} };

    case types.POST_BAG_ITEM_REQUEST:
      return markProduct(begin(state), item.productId, true);
    case types.POST_BAG_ITEM_SUCCESS:
      return markProduct(succeed(state, res), item.productId, false);
    case types.POST_BAG_ITEM_FAILURE:
      return markProduct(fail(state, error), item.productId, false);

    case types.PATCH_BAG_ITEM_REQUEST:
      return markLine(begin(state), itemId, 'editing');
    case types.PATCH_BAG_ITEM_SUCCESS:
      return markLine(succeed(state, res), item.id, 'idle');
    case types.PATCH_BAG_ITEM_FAILURE:
      return markLine(fail(state, error), item.id, 'idle');

    case types.DELETE_BAG_ITEM_REQUEST:
      return markLine(begin(state), itemId, 'removing');
    case types.DELETE_BAG_ITEM_SUCCESS:
      return unmarkLine(succeed(state, res), itemId);
    case types.DELETE_BAG_ITEM_FAILURE:
      return markLine(fail(state, error), itemId, 'idle');

    case doLoginSuccess.type:
    case doPostGuestUserSuccess.type:
      return { ...state, error: '', loadingByProductId: {}, data: emptyBagData };
    default:
      return state;
  }
}
