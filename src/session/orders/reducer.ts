import { combineReducers } from 'redux';

import type { Action } from '@/store/actions';

import * as types from '../actionTypes';
import type { OrderDetails, OrderSummary } from './types';

type ById<Value> = Record<number, Value>;

export type OrdersState = {
  summariesLoading: boolean;
  summariesError: unknown;
  /** `summary`: the last history; `full`: every order whose details were fetched for this shopper. */
  byId: { summary: ById<OrderSummary>; full: ById<OrderDetails> };
  loadingById: ById<boolean>;
  errorsById: ById<string>;
};

type History = { res: { items: { entries: OrderSummary[] } } };
type Details = { orderId: number; res: OrderDetails };

const NO_ORDERS: OrdersState['byId'] = { summary: {}, full: {} };

function summariesLoading(state = false, { type }: Action) {
  switch (type) {
    case types.FETCH_ORDERS_REQUEST:
      return true;
    case types.FETCH_ORDERS_SUCCESS:
    case types.FETCH_ORDERS_FAILURE:
    case types.POST_GUEST_USER_SUCCESS:
      return false;
    default:
      return state;
  }
}

function summariesError(state: unknown = null, { type, error }: Action) {
  switch (type) {
    case types.FETCH_ORDERS_FAILURE:
      return error ?? null;
    case types.FETCH_ORDERS_REQUEST:
    case types.FETCH_ORDERS_SUCCESS:
    case types.POST_GUEST_USER_SUCCESS:
      return null;
    default:
      return state;
  }
}

function byId(state = NO_ORDERS, { type, payload }: Action): OrdersState['byId'] {
  switch (type) {
    case types.FETCH_ORDERS_SUCCESS: {
      const { entries } = (payload as History).res.items;
      return { ...state, summary: Object.fromEntries(entries.map(order => [order.id, order])) };
    }
    case types.FETCH_REGISTERED_ORDER_SUCCESS: {
      const { orderId, res } = payload as Details;
      return { ...state, full: { ...state.full, [orderId]: res } };
    }
    case types.POST_GUEST_USER_SUCCESS:
      return NO_ORDERS;
    default:
      return state;
  }
}

function loadingById(state: ById<boolean> = {}, { type, payload }: Action) {
  switch (type) {
    case types.FETCH_REGISTERED_ORDER_REQUEST:
      return { ...state, [(payload as Details).orderId]: true };
    case types.FETCH_REGISTERED_ORDER_SUCCESS:
    case types.FETCH_REGISTERED_ORDER_FAILURE:
      return { ...state, [(payload as Details).orderId]: false };
    case types.POST_GUEST_USER_SUCCESS:
      return {};
    default:
      return state;
  }
}

function errorsById(state: ById<string> = {}, { type, payload, error }: Action) {
  switch (type) {
    case types.FETCH_REGISTERED_ORDER_SUCCESS: {
      const { [(payload as Details).orderId]: _gone, ...others } = state;
      return others;
    }
    case types.FETCH_REGISTERED_ORDER_FAILURE:
      return { ...state, [(payload as Details).orderId]: error as string };
    case types.POST_GUEST_USER_SUCCESS:
      return {};
    default:
      return state;
  }
}

export const ordersReducer = combineReducers({
  summariesLoading,
  summariesError,
  byId,
  loadingById,
  errorsById,
});
