import type { Action } from '@/store/actions';
import type { Moment } from '@/types/moment';

import * as types from '../actionTypes';

export type ListingType = 'category-by-id' | 'category-by-slug' | 'set' | 'search';

export type ListingViewRecord = {
  /** As shown at the latest view. */
  label: string;
  /** Oldest first. */
  viewTimes: Moment[];
  listingType: ListingType;
};

export type ProductViewRecord = { viewTimes: Moment[] };

/** When the shopper opened which listing and which product page. */
export type UserTrackingState = {
  productListViewTimes: Record<string, ListingViewRecord>;
  productDetailViewTimes: Record<string, ProductViewRecord>;
};

export type ListingView = { pageKey: string; label: string; listingType: ListingType };

const INITIAL_TRACKING_STATE: UserTrackingState = { productListViewTimes: {}, productDetailViewTimes: {} };

export const doTrackProductListViewTime = (payload: ListingView): Action => ({
  type: types.TRACK_PRODUCT_LIST_VIEWTIME,
  payload,
});
export const doTrackProductDetailViewTime = (productId: number, timestamp: Date): Action => ({
  type: types.TRACK_PRODUCT_DETAIL_VIEWTIME,
  payload: { productId, timestamp },
});
export const doClearUserTracking = (): Action => ({ type: types.CLEAR_USER_TRACKING });

export function userTrackingReducer(
  state = INITIAL_TRACKING_STATE,
  { type, payload }: Action,
): UserTrackingState {
  switch (type) {
    case types.TRACK_PRODUCT_LIST_VIEWTIME: {
      const { pageKey, label, listingType } = payload as ListingView;
      const viewTimes = [...(state.productListViewTimes[pageKey]?.viewTimes ?? []), new Date()];
      return {
        ...state,
        productListViewTimes: { ...state.productListViewTimes, [pageKey]: { label, viewTimes, listingType } },
      };
    }
    case types.TRACK_PRODUCT_DETAIL_VIEWTIME: {
      const { productId, timestamp } = payload as { productId: number; timestamp: Date };
      const viewTimes = [...(state.productDetailViewTimes[productId]?.viewTimes ?? []), timestamp];
      return {
        ...state,
        productDetailViewTimes: { ...state.productDetailViewTimes, [productId]: { viewTimes } },
      };
    }
    case types.CLEAR_USER_TRACKING:
      return INITIAL_TRACKING_STATE;
    default:
      return state;
  }
}
