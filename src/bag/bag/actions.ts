import type { BagLine } from '@/catalog/model/types';
import type { Action } from '@/store/actions';

import { toFailure } from '@/api/errors/failure';
import type { BagData, NewBagItem } from './types';

export const FETCH_BAG_DETAILS_REQUEST = 'BAG/FETCH_BAG_DETAILS_REQUEST';
export const FETCH_BAG_DETAILS_SUCCESS = 'BAG/FETCH_BAG_DETAILS_SUCCESS';
export const FETCH_BAG_DETAILS_FAILURE = 'BAG/FETCH_BAG_DETAILS_FAILURE';
export const POST_BAG_ITEM_REQUEST = 'BAG/POST_BAG_ITEM_REQUEST';
export const POST_BAG_ITEM_SUCCESS = 'BAG/POST_BAG_ITEM_SUCCESS';
export const POST_BAG_ITEM_FAILURE = 'BAG/POST_BAG_ITEM_FAILURE';
export const PATCH_BAG_ITEM_REQUEST = 'BAG/PATCH_BAG_ITEM_REQUEST';
export const PATCH_BAG_ITEM_SUCCESS = 'BAG/PATCH_BAG_ITEM_SUCCESS';
export const PATCH_BAG_ITEM_FAILURE = 'BAG/PATCH_BAG_ITEM_FAILURE';
export const DELETE_BAG_ITEM_REQUEST = 'BAG/DELETE_BAG_ITEM_REQUEST';
export const DELETE_BAG_ITEM_SUCCESS = 'BAG/DELETE_BAG_ITEM_SUCCESS';
export const DELETE_BAG_ITEM_FAILURE = 'BAG/DELETE_BAG_ITEM_FAILURE';

type ItemId = BagLine['id'];

export const doFetchBagDetailsRequest = (): Action => ({ type: FETCH_BAG_DETAILS_REQUEST });
export const doFetchBagDetailsSuccess = (res: BagData): Action => ({
  type: FETCH_BAG_DETAILS_SUCCESS,
  payload: { res },
});
export const doFetchBagDetailsFailure = (error: unknown): Action => ({
  type: FETCH_BAG_DETAILS_FAILURE,
  error: toFailure(error),
});

export const doPostBagItemRequest = (item: NewBagItem): Action => ({
  type: POST_BAG_ITEM_REQUEST,
  payload: { item },
});
export const doPostBagItemSuccess = (payload: { item: NewBagItem; res: BagData }): Action => ({
  type: POST_BAG_ITEM_SUCCESS,
  payload,
});
export const doPostBagItemFailure = ({ item, error }: { item: NewBagItem; error: unknown }): Action => ({
  type: POST_BAG_ITEM_FAILURE,
  payload: { item },
  error: toFailure(error),
});

export const doPatchBagItemRequest = (itemId: ItemId): Action => ({
  type: PATCH_BAG_ITEM_REQUEST,
  payload: { itemId },
});
export const doPatchBagItemSuccess = (payload: { item: BagLine; res: BagData }): Action => ({
  type: PATCH_BAG_ITEM_SUCCESS,
  payload,
});
export const doPatchBagItemFailure = ({ item, error }: { item: BagLine; error: unknown }): Action => ({
  type: PATCH_BAG_ITEM_FAILURE,
  payload: { item },
  error: toFailure(error),
});

export const doDeleteBagItemRequest = (itemId: ItemId): Action => ({
  type: DELETE_BAG_ITEM_REQUEST,
  payload: { itemId },
});
export const doDeleteBagItemSuccess = (payload: { itemId: ItemId; res: BagData }): Action => ({
  type: DELETE_BAG_ITEM_SUCCESS,
  payload,
});
export const doDeleteBagItemFailure = ({ itemId, error }: { itemId: ItemId; error: unknown }): Action => ({
  type: DELETE_BAG_ITEM_FAILURE,
  payload: { itemId },
  error: toFailure(error),
});
