import { combineReducers } from 'redux';

import type { Failure } from '@/api/errors/failure';
import { list, maybe, number, orElse, record, recordOf, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';
import { orderLineShape } from '@/catalog/model/shapes';
import { createAction, createReducer, on } from '@/store/slice';
import { stored, transient } from '@/store/stored';
import { checkoutAddressShape } from '@/types/checkout';

import { doLoginSuccess, doPostGuestUserSuccess, doPostRegisteredUserSuccess } from '../actions';

const anyText = orElse(text, '');
const amount = orElse(number, 0);

/** An entry of the order history. */
export const orderSummaryShape = record({ id: text, createdDate: anyText, status: anyText });
export type OrderSummary = ValueOf<typeof orderSummaryShape>;

export const orderDetailsShape = record({
  checkoutOrderId: maybe(number),
  currency: maybe(text),
  createdDate: anyText,
  shippingAddress: checkoutAddressShape,
  items: list(orderLineShape),
  subTotalAmount: amount,
  totalDiscount: amount,
  totalShippingFee: amount,
  totalDomesticTaxes: amount,
  grandTotal: amount,
  formattedGrandTotal: anyText,
});
export type OrderDetails = ValueOf<typeof orderDetailsShape>;

type ById<Value> = Record<string, Value>;

export type OrdersState = {
  summariesLoading: boolean;
  summariesError: Failure | null;
  /** `summary`: the last history; `full`: every order whose details were fetched for this shopper. */
  byId: { summary: ById<OrderSummary>; full: ById<OrderDetails> };
  loadingById: ById<boolean>;
  errorsById: ById<Failure>;
};

declare module '@/session/userState' {
  interface UserState {
    orders: OrdersState;
  }
}

type OrderId = OrderSummary['id'];

export const doFetchOrdersRequest = createAction('USER/FETCH_ORDERS_REQUEST');
export const doFetchOrdersSuccess = createAction<OrderSummary[]>('USER/FETCH_ORDERS_SUCCESS');
export const doFetchOrdersFailure = createAction<Failure>('USER/FETCH_ORDERS_FAILURE');

export const doFetchRegisteredOrderRequest = createAction<OrderId>('USER/FETCH_REGISTERED_ORDER_REQUEST');
export const doFetchRegisteredOrderSuccess = createAction<{ orderId: OrderId; res: OrderDetails }>(
  'USER/FETCH_REGISTERED_ORDER_SUCCESS',
);
export const doFetchRegisteredOrderFailure = createAction<{ orderId: OrderId; error: Failure }>(
  'USER/FETCH_REGISTERED_ORDER_FAILURE',
);

const NO_ORDERS: OrdersState['byId'] = { summary: {}, full: {} };

/** One account's orders never stay for the next. */
const newShopper = [doPostGuestUserSuccess, doLoginSuccess, doPostRegisteredUserSuccess];

export const ordersReducer = combineReducers({
  summariesLoading: createReducer(false, [
    on(doFetchOrdersRequest, () => true),
    on([doFetchOrdersSuccess, doFetchOrdersFailure, ...newShopper], () => false),
  ]),
  summariesError: createReducer<Failure | null>(null, [
    on(doFetchOrdersFailure, (_, error) => error),
    on([doFetchOrdersRequest, doFetchOrdersSuccess, ...newShopper], () => null),
  ]),
  byId: createReducer(NO_ORDERS, [
    on(doFetchOrdersSuccess, (orders, summaries) => ({
      ...orders,
      summary: Object.fromEntries(summaries.map(order => [order.id, order])),
    })),
    on(doFetchRegisteredOrderSuccess, (orders, { orderId, res }) => ({
      ...orders,
      full: { ...orders.full, [orderId]: res },
    })),
    on(newShopper, () => NO_ORDERS),
  ]),
  loadingById: createReducer<ById<boolean>>({}, [
    on(doFetchRegisteredOrderRequest, (loading, orderId) => ({ ...loading, [orderId]: true })),
    on([doFetchRegisteredOrderSuccess, doFetchRegisteredOrderFailure], (loading, { orderId }) => ({
      ...loading,
      [orderId]: false,
    })),
    on(newShopper, () => ({})),
  ]),
  errorsById: createReducer<ById<Failure>>({}, [
    on(doFetchRegisteredOrderSuccess, (errors, { orderId }) => {
      const { [orderId]: _, ...others } = errors;
      return others;
    }),
    on(doFetchRegisteredOrderFailure, (errors, { orderId, error }) => ({ ...errors, [orderId]: error })),
    on(newShopper, () => ({})),
  ]),
});

export const transformUserOrders = stored<OrdersState>(
  { summariesLoading: false, summariesError: null, byId: NO_ORDERS, loadingById: {}, errorsById: {} },
  {
    summariesLoading: transient,
    summariesError: transient,
    byId: stored(NO_ORDERS, { summary: recordOf(orderSummaryShape), full: recordOf(orderDetailsShape) }),
    loadingById: transient,
    errorsById: transient,
  },
);
