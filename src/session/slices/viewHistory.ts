import { differenceInDays } from 'date-fns/differenceInDays';
import { createSelector } from 'reselect';

import { list, oneOf, record, recordOf, text } from '@/api/shapes';
import type { Shape } from '@/api/shapes';
import { createAction, createReducer, on } from '@/store/slice';
import { stored } from '@/store/stored';
import type { Moment } from '@/types/moment';
import { toPastTime } from '@/utils/toPastTime';

import type { UserState } from '../userState';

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

declare module '@/session/userState' {
  interface UserState {
    tracking: UserTrackingState;
  }
}

type ListingView = { pageKey: string; label: string; listingType: ListingType };

const INITIAL_TRACKING_STATE: UserTrackingState = { productListViewTimes: {}, productDetailViewTimes: {} };

export const doTrackProductListViewTime = createAction<ListingView>('USER/TRACK_PRODUCT_LIST_VIEWTIME');
export const doTrackProductDetailViewTime = createAction<{ productId: number; timestamp: Date }>(
  'USER/TRACK_PRODUCT_DETAIL_VIEWTIME',
);
export const doClearUserTracking = createAction('USER/CLEAR_USER_TRACKING');

export const userTrackingReducer = createReducer(INITIAL_TRACKING_STATE, [
  on(doTrackProductListViewTime, (history, { pageKey, ...listing }) => {
    const viewTimes = [...(history.productListViewTimes[pageKey]?.viewTimes ?? []), new Date()];
    const productListViewTimes = { ...history.productListViewTimes, [pageKey]: { ...listing, viewTimes } };
    return { ...history, productListViewTimes };
  }),
  on(doTrackProductDetailViewTime, (history, { productId, timestamp }) => {
    const viewTimes = [...(history.productDetailViewTimes[productId]?.viewTimes ?? []), timestamp];
    const productDetailViewTimes = { ...history.productDetailViewTimes, [productId]: { viewTimes } };
    return { ...history, productDetailViewTimes };
  }),
  on(doClearUserTracking, () => INITIAL_TRACKING_STATE),
]);

const viewTimes: Shape<Moment[]> = list(text);

export const transformUserTracking = stored(INITIAL_TRACKING_STATE, {
  productListViewTimes: recordOf(
    record({
      label: text,
      viewTimes,
      listingType: oneOf('category-by-id', 'category-by-slug', 'set', 'search'),
    }),
  ),
  productDetailViewTimes: recordOf(record({ viewTimes })),
});

/** A listing that was viewed this often offers to save its search. */
export const NUM_VIEW_TIMES_TRIGGERING_SAVED_SEARCH_TOOLTIP = 2;

/** How many views make a favourite. */
const MIN_VIEWS_OF_AFFINITY = 3;

const latest = (times: Moment[]) => Math.max(...times.map(toPastTime));

export const getProductListViewTimes = (user: UserState) => user.tracking.productListViewTimes;
export const getProductDetailViewtimes = (user: UserState) => user.tracking.productDetailViewTimes;
export function getProductListViewTimesById(user: UserState, pageKey: string): ListingViewRecord | undefined {
  const views = getProductListViewTimes(user);
  // `hasOwn`, because search terms are keys too: "constructor" would find an inherited member.
  return Object.hasOwn(views, pageKey) ? views[pageKey] : undefined;
}

export const getLastViewedProductId = createSelector([getProductDetailViewtimes], products => {
  let last: { id: string; time: number } | undefined;
  // Objects list numeric keys in ascending order, so the lower id wins for equal times.
  for (const [id, { viewTimes }] of Object.entries(products)) {
    const time = latest(viewTimes);
    if (!last || time > last.time) last = { id, time };
  }
  return last?.id;
});

export const getRecentlyViewedProductIds = createSelector([getProductDetailViewtimes], products => {
  const now = Date.now();
  return Object.entries(products)
    .map(([id, { viewTimes }]) => ({ id: Number(id), time: viewTimes.length > 0 ? latest(viewTimes) : now }))
    .sort((a, b) => b.time - a.time)
    .map(({ id }) => id);
});

export const getHasUserSeenTooltip = createSelector([getProductListViewTimes], listings => {
  const oftenViewed = Object.values(listings).filter(
    ({ viewTimes }) => viewTimes.length >= NUM_VIEW_TIMES_TRIGGERING_SAVED_SEARCH_TOOLTIP,
  );
  return oftenViewed.length > 1;
});

export const getPlpViewTimesInLastNDays = (viewTimes: Moment[], days: number) =>
  viewTimes.filter(time => differenceInDays(new Date(), toPastTime(time)) <= days);

export const getPdpViewTimesInLastNDays = (record: ProductViewRecord | undefined, days: number) =>
  getPlpViewTimesInLastNDays(record?.viewTimes ?? [], days);

/** The key with the most views in the last `days`, if there are enough. Of equal ones, the one that was viewed last. */
function findFavourite(records: Record<string, ProductViewRecord>, days: number): string | undefined {
  const ranked = Object.entries(records).map(([key, { viewTimes }]) => {
    const recent = getPlpViewTimesInLastNDays(viewTimes, days);
    return { key, all: viewTimes.length, recent: recent.length, last: latest(recent) };
  });
  const [winner] = ranked.sort((a, b) => b.recent - a.recent || (b.last > a.last ? 1 : -1));
  return winner && winner.all >= MIN_VIEWS_OF_AFFINITY ? winner.key : undefined;
}

export type CategoryAffinity = ListingView;

/** The listing that the shopper returns to most. */
export const getMainCategoryAffinityInLastNDays =
  (days: number) =>
  (listings: Record<string, ListingViewRecord>): CategoryAffinity | undefined => {
    const pageKey = findFavourite(listings, days);
    if (pageKey === undefined) return undefined;
    const { label, listingType } = listings[pageKey]!;
    return { pageKey, label, listingType };
  };

/** The product that the shopper keeps looking at. */
export const getMainAbandonedProductIdInLastNDays = (days: number) =>
  createSelector([getProductDetailViewtimes], products => findFavourite(products, days));
