import { LOGIN_SUCCESS, POST_GUEST_USER_SUCCESS } from '@/session/actionTypes';
import type { Action } from '@/store/actions';

type BagLine = { id: string; productId: number; merchantId: number; productName: string };

export type BagData = { id: string; count: number; items: BagLine[] };

export type BagState = {
  error: unknown;
  isLoading: boolean;
  loadingByProductId: Record<string, boolean>;
  loadingStateByItemId: Record<string, 'removing' | 'editing' | 'idle'>;
  data: BagData | null;
};

declare module '@/store/rootState' {
  interface RootState {
    bag: BagState;
  }
}

export const FETCH_BAG_DETAILS_REQUEST = 'BAG/FETCH_BAG_DETAILS_REQUEST';
export const FETCH_BAG_DETAILS_SUCCESS = 'BAG/FETCH_BAG_DETAILS_SUCCESS';
export const FETCH_BAG_DETAILS_FAILURE = 'BAG/FETCH_BAG_DETAILS_FAILURE';

export const INITIAL_BAG_STATE: BagState = {
  error: '',
  isLoading: false,
  loadingByProductId: {},
  loadingStateByItemId: {},
  data: null,
};

const emptyBagData: BagData = { id: '', count: 0, items: [] };

export function bagReducer(state: BagState = INITIAL_BAG_STATE, { type, payload, error }: Action): BagState {
  switch (type) {
    case FETCH_BAG_DETAILS_REQUEST:
      return { ...state, error: '', isLoading: true };
    case FETCH_BAG_DETAILS_SUCCESS:
      return { ...state, error: '', isLoading: false, data: (payload as { res: BagData }).res };
    case FETCH_BAG_DETAILS_FAILURE:
      return { ...state, error: (error as Error).message, isLoading: false };
    case LOGIN_SUCCESS:
    case POST_GUEST_USER_SUCCESS:
      return { ...state, error: '', loadingByProductId: {}, data: emptyBagData };
    default:
      return state;
  }
}
