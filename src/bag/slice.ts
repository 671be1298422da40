import { createSelector } from 'reselect';

import { failureShape } from '@/api/errors/failure';
import type { Failure } from '@/api/errors/failure';
import { list, maybe, number, oneOf, record, recordOf, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';
import { getValueOfBagItemAttribute } from '@/catalog/model/sizes';
import type { BagLine } from '@/catalog/model/types';
import { doLoginSuccess, doPostGuestUserSuccess } from '@/session/actions';
import { getShopperId } from '@/session/slices/profile';
import type { RootState } from '@/store/rootState';
import { createAction, createReducer, on } from '@/store/slice';
import { stored, transient } from '@/store/stored';

import { bagShape } from './requests';
import type { BagData, NewBagItem } from './requests';

type ItemId = BagLine['id'];
export type BagItemLoadingState = 'removing' | 'editing' | 'idle';

/** A product that a guest had, in one size from one merchant. */
const pieceShape = record({
  productId: number,
  merchantId: number,
  size: text,
  /** The units that the owner had when the merge was sent. */
  unitsBefore: maybe(number),
});
export type Piece = ValueOf<typeof pieceShape>;

/** A planned merge of a guest's bag or wishlist into that of the next user. */
const mergeShape = record({
  kind: oneOf('bag', 'wishlist'),
  sourceId: text,
  /** The user who gets it. */
  ownerId: number,
  /** What the guest had, as far as the app knows. */
  pieces: list(pieceShape),
});
export type Merge = ValueOf<typeof mergeShape>;

/** `refusedFor`: what was in the bag when the platform refused the code, which may fit another content. */
const promoCodeShape = record({ code: text, refusedFor: maybe(text) });

type Delivery = {
  /** The entry of the address book to which the parcel goes. */
  addressId?: string;
  useShippingForBilling?: boolean;
  /** Chosen in the classic checkout. */
  shippingServiceId?: number;
};

/** What the shopper has chosen for a bag. Each of its orders gets it, until the bag is bought. */
export type BagChoices = Delivery & { promoCode?: ValueOf<typeof promoCodeShape> };

export type BagState = {
  /** Of the last request that failed; "" for none. */
  error: Failure | '';
  isLoading: boolean;
  /** Products that are being added. This and the next tell of each change from the press to its end. */
  loadingByProductId: Record<string, boolean>;
  loadingStateByItemId: Record<ItemId, BagItemLoadingState>;
  /** The platform's latest answer. */
  data: BagData | null;
  /** Kept until the platform has confirmed them. */
  merges: Merge[];
  /** Both are by the bag's id. */
  promoCodes: Record<string, BagChoices['promoCode']>;
  deliveries: Record<string, Delivery>;
};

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
  merges: [],
  promoCodes: {},
  deliveries: {},
};

export const bagTransform = stored(INITIAL_BAG_STATE, {
  error: failureShape,
  isLoading: transient,
  loadingByProductId: transient,
  loadingStateByItemId: transient,
  data: bagShape,
  merges: list(mergeShape),
  promoCodes: recordOf(promoCodeShape),
  deliveries: transient,
});

/** The initial bag of a shopper, until the real one has been fetched. */
export const emptyBagData: BagData = {
  id: '',
  count: 0,
  items: [],
  hadUnavailableItems: false,
  bagSummary: {
    currency: 'USD',
    grandTotal: 0,
    formattedGrandTotal: '$0.00',
    subTotalAmount: 0,
    formattedSubTotalAmount: '$0.00',
    subTotalAmountExclTaxes: 0,
    formattedSubTotalAmountExclTaxes: '$0.00',
    totalDiscount: 0,
    formattedTotalDiscount: '$0.00',
    totalShippingFee: 0,
    formattedTotalShippingFee: '$0.00',
    totalTaxes: 0,
    formattedTotalTaxes: '$0.00',
    totalProductPromotionDiscount: 0,
    formattedTotalProductPromotionDiscount: '$0.00',
    totalDomesticTaxes: 0,
    formattedTotalDomesticTaxes: '$0.00',
  },
};

export const doFetchBagDetailsRequest = createAction('BAG/FETCH_BAG_DETAILS_REQUEST');
export const doFetchBagDetailsSuccess = createAction<BagData>('BAG/FETCH_BAG_DETAILS_SUCCESS');
export const doFetchBagDetailsFailure = createAction<Failure>('BAG/FETCH_BAG_DETAILS_FAILURE');

export const doPostBagItemRequest = createAction<NewBagItem>('BAG/POST_BAG_ITEM_REQUEST');
export const doPostBagItemSuccess = createAction<{ item: NewBagItem; res: BagData }>(
  'BAG/POST_BAG_ITEM_SUCCESS',
);
export const doPostBagItemFailure = createAction<{ item: NewBagItem; error: Failure }>(
  'BAG/POST_BAG_ITEM_FAILURE',
);

export const doPatchBagItemRequest = createAction<ItemId>('BAG/PATCH_BAG_ITEM_REQUEST');
export const doPatchBagItemSuccess = createAction<{ item: BagLine; res: BagData }>(
  'BAG/PATCH_BAG_ITEM_SUCCESS',
);
export const doPatchBagItemFailure = createAction<{ item: BagLine; error: Failure }>(
  'BAG/PATCH_BAG_ITEM_FAILURE',
);

export const doDeleteBagItemRequest = createAction<ItemId>('BAG/DELETE_BAG_ITEM_REQUEST');
export const doDeleteBagItemSuccess = createAction<{ itemId: ItemId; res: BagData }>(
  'BAG/DELETE_BAG_ITEM_SUCCESS',
);
export const doDeleteBagItemFailure = createAction<{ itemId: ItemId; error: Failure }>(
  'BAG/DELETE_BAG_ITEM_FAILURE',
);

/** Both are for changes that take several requests. */
export const doMarkBagItem = createAction<{ itemId: ItemId; loadingState: BagItemLoadingState }>(
  'BAG/MARK_BAG_ITEM',
);
export const doMarkProduct = createAction<{ productId: number; isLoading: boolean }>('BAG/MARK_PRODUCT');

export const doChooseForBag = createAction<{ bagId: string; choices: BagChoices }>('BAG/CHOOSE');

type Plan = { guestId?: number; ownerId: number; ownerBagId: string; merges: Merge[] };
export const doPlanMerges = createAction<Plan>('BAG/PLAN_MERGES');
export const doChangeMerge = createAction<Merge>('BAG/CHANGE_MERGE');
export const doEndMerge = createAction<Merge>('BAG/END_MERGE');

function choose(bag: BagState, bagId: string, chosen: BagChoices): BagState {
  const { promoCode, ...delivery } = chosen;
  return {
    ...bag,
    promoCodes: 'promoCode' in chosen ? { ...bag.promoCodes, [bagId]: promoCode } : bag.promoCodes,
    deliveries: { ...bag.deliveries, [bagId]: { ...bag.deliveries[bagId], ...delivery } },
  };
}

/** What comes into an empty bag next may be for somebody else. Whoever exchanges the only shoe keeps the code. */
function forgetDelivery({ merges, deliveries }: BagState, bagId: string): BagState['deliveries'] {
  const isAwaitingPieces = merges.some(({ kind, pieces }) => kind === 'bag' && pieces.length > 0);
  return isAwaitingPieces ? deliveries : { ...deliveries, [bagId]: {} };
}

/** What was chosen for a guest's bag goes where its contents go. */
function followMerges(bag: BagState, { ownerBagId, merges }: Plan): BagState {
  const source = merges.find(({ kind }) => kind === 'bag')?.sourceId;
  if (!source) return bag;
  const { [source]: promoCode, ...promoCodes } = bag.promoCodes;
  const { [source]: delivery, ...deliveries } = bag.deliveries;
  const all = Object.entries({ ...delivery, promoCode });
  // What a guest has given up must not take the place of what a member has chosen.
  const chosen = Object.fromEntries(all.filter(([, value]) => value !== undefined));
  return choose({ ...bag, promoCodes, deliveries }, ownerBagId, chosen);
}

const begin = (bag: BagState): BagState => ({ ...bag, error: '', isLoading: true });
const succeed = (bag: BagState, data: BagData): BagState => ({
  ...bag,
  error: '',
  isLoading: false,
  data,
  deliveries: data.count > 0 ? bag.deliveries : forgetDelivery(bag, data.id),
});
const fail = (bag: BagState, error: Failure): BagState => ({ ...bag, error, isLoading: false });

const markProduct = (bag: BagState, { productId }: { productId: number }, isLoading: boolean): BagState => ({
  ...bag,
  loadingByProductId: { ...bag.loadingByProductId, [productId]: isLoading },
});
const markLine = (bag: BagState, itemId: ItemId, loadingState: BagItemLoadingState): BagState => ({
  ...bag,
  loadingStateByItemId: { ...bag.loadingStateByItemId, [itemId]: loadingState },
});
function unmarkLine(bag: BagState, itemId: ItemId): BagState {
  const { [itemId]: _, ...loadingStateByItemId } = bag.loadingStateByItemId;
  return { ...bag, loadingStateByItemId };
}

const handOver = (merge: Merge, ownerId: number): Merge => ({
  ...merge,
  ownerId,
  pieces: merge.pieces.map(piece => ({ ...piece, unitsBefore: undefined })),
});

export const bagReducer = createReducer(INITIAL_BAG_STATE, [
  on(doFetchBagDetailsRequest, begin),
  on(doFetchBagDetailsSuccess, succeed),
  on(doFetchBagDetailsFailure, fail),

  on(doPostBagItemRequest, (bag, item) => markProduct(begin(bag), item, true)),
  on(doPostBagItemSuccess, (bag, { item, res }) => markProduct(succeed(bag, res), item, false)),
  on(doPostBagItemFailure, (bag, { item, error }) => markProduct(fail(bag, error), item, false)),

  on(doPatchBagItemRequest, (bag, itemId) => markLine(begin(bag), itemId, 'editing')),
  on(doPatchBagItemSuccess, (bag, { item, res }) => markLine(succeed(bag, res), item.id, 'idle')),
  on(doPatchBagItemFailure, (bag, { item, error }) => markLine(fail(bag, error), item.id, 'idle')),

  on(doDeleteBagItemRequest, (bag, itemId) => markLine(begin(bag), itemId, 'removing')),
  on(doDeleteBagItemSuccess, (bag, { itemId, res }) => unmarkLine(succeed(bag, res), itemId)),
  on(doDeleteBagItemFailure, (bag, { itemId, error }) => markLine(fail(bag, error), itemId, 'idle')),

  on(doMarkBagItem, (bag, { itemId, loadingState }) => markLine(bag, itemId, loadingState)),
  on(doMarkProduct, (bag, product) => markProduct(bag, product, product.isLoading)),

  on(doChooseForBag, (bag, { bagId, choices }) => choose(bag, bagId, choices)),

  on(doPlanMerges, (bag, plan) => ({
    ...followMerges(bag, plan),
    // What this guest was still to get goes to the next user too.
    merges: [
      ...bag.merges.map(merge => (merge.ownerId === plan.guestId ? handOver(merge, plan.ownerId) : merge)),
      ...plan.merges,
    ],
  })),
  on(doChangeMerge, (bag, merge) => ({
    ...bag,
    // Unless it goes to another user by now.
    merges: bag.merges.map(other =>
      other.sourceId === merge.sourceId && other.ownerId === merge.ownerId ? merge : other,
    ),
  })),
  on(doEndMerge, (bag, { sourceId }) => ({
    ...bag,
    merges: bag.merges.filter(merge => merge.sourceId !== sourceId),
  })),

  on([doLoginSuccess, doPostGuestUserSuccess], bag => ({ ...bag, error: '', data: emptyBagData })),
]);

const NO_ITEMS: BagLine[] = [];

type Offer = { productId: number; merchantId: number; size: number | string };

/** The line that holds a merchant's offer of a size. Lines tell their size as a text. */
export const findOffer = (lines: readonly BagLine[], { productId, merchantId, size }: Offer) =>
  lines.find(
    line =>
      line.productId === productId &&
      line.merchantId === merchantId &&
      getValueOfBagItemAttribute(line, 'Size') === String(size),
  );

/** Whether something that a former guest had is still on its way into the shopper's bag or wishlist. */
export const getIsAwaitingPieces = ({ bag, user }: RootState, kind: Merge['kind']): boolean =>
  bag.merges.some(
    merge => merge.kind === kind && merge.ownerId === getShopperId(user) && merge.pieces.length > 0,
  );
/** False while an empty bag may only stand for one that has not been fetched, or not been merged. */
export const getIsBagKnown = (state: RootState) =>
  !!state.bag.data?.id && (state.bag.data.count > 0 || !getIsAwaitingPieces(state, 'bag'));
export const getIsBagEmpty = (state: RootState) => getIsBagKnown(state) && getBagCount(state.bag) === 0;

/** All below take the `bag` slice. */
export const getBagData = (bag: BagState) => bag.data;
export const getBagSummary = (bag: BagState) => bag.data?.bagSummary;
export const getBagCount = (bag: BagState) => bag.data?.count ?? 0;
export const getBagItems = (bag: BagState) => bag.data?.items ?? NO_ITEMS;
export const getIsBagInitialized = (bag: BagState) => !!bag.data;
export const getIsBagLoading = (bag: BagState) => bag.isLoading;
export const getDoesBagHaveError = (bag: BagState) => bag.error;
export const getHasUnavailableItems = (bag: BagState) => bag.data?.hadUnavailableItems === true;
/** Whether it can be taken to checkout. */
export const getIsBagValid = (bag: BagState) => !bag.error && bag.data?.hadUnavailableItems === false;

export const getBagItemLoadingState = (bag: BagState, itemId?: ItemId) =>
  itemId === undefined ? undefined : bag.loadingStateByItemId[itemId];

export function getIsBagItemLoading(bag: BagState, itemId?: ItemId) {
  const state = getBagItemLoadingState(bag, itemId);
  return state === 'removing' || state === 'editing';
}

export const getIsBagItemByProductIdLoading = (bag: BagState, productId: number) =>
  bag.loadingByProductId[productId] === true;

/** It is being added, or one of its lines is being changed. */
export const getIsBagProductLoading = (bag: BagState, productId: number) =>
  getIsBagItemByProductIdLoading(bag, productId) ||
  getBagItems(bag).some(line => line.productId === productId && getIsBagItemLoading(bag, line.id));

/** Whether a change of the bag is on its way: an addition, a removal, a new size, or a move to the wishlist. */
export const getIsAnyBagItemLoading = (bag: BagState) =>
  Object.values(bag.loadingByProductId).includes(true) ||
  Object.values(bag.loadingStateByItemId).some(state => state !== 'idle');

export const getBagItemProductIds = createSelector([getBagItems], items =>
  items.map(({ productId }) => String(productId)),
);

export const getBagItemByItemId = (bag: BagState, itemId?: ItemId) =>
  getBagItems(bag).find(({ id }) => id === itemId);

export const getBagItemProductIdByItemId = (bag: BagState, itemId?: ItemId) =>
  getBagItemByItemId(bag, itemId)?.productId ?? 0;

export const getBagItemByProductSizeAndMerchantId = (
  bag: BagState,
  productId: number,
  size: string,
  merchantId: number,
) => findOffer(getBagItems(bag), { productId, merchantId, size });
