import { useCallback } from 'react';
import { createSelector } from 'reselect';

import { prettifyOvcApiDate } from '@/api/prettifyOvcApiDate';
import type { OrderSummary } from '@/session/slices/orders';
import type { UserState } from '@/session/userState';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import { doFetchRegisteredOrderById, doFetchUserOrders } from './operations';

type OrderId = OrderSummary['id'];

/** One section for each day, in the order of the orders. */
const getSections = createSelector([({ orders }: UserState) => orders.byId.summary], summary => {
  const days = new Map<string, OrderSummary[]>();
  for (const order of Object.values(summary)) {
    const day = prettifyOvcApiDate(order.createdDate);
    days.set(day, [...(days.get(day) ?? []), order]);
  }
  return [...days].map(([title, data]) => ({ title, data }));
});

export const getFullOrderSummariesData = createSelector(
  [getSections, ({ orders }) => orders.summariesError, ({ orders }) => orders.summariesLoading],
  (sections, error, isLoading) => ({ sections, error, isLoading }),
);

export const getFullOrderDetailsById = createSelector(
  [
    ({ orders }: UserState, orderId: OrderId) => orders.byId.full[orderId],
    ({ orders }: UserState, orderId: OrderId) => orders.loadingById[orderId],
    ({ orders }: UserState, orderId: OrderId) => orders.errorsById[orderId],
  ],
  (orderData, isLoading, error) => ({ orderData, isLoading, error }),
);

export const useOrderSummariesData = () => useStoreSelector(({ user }) => getFullOrderSummariesData(user));

export function useFetchOrderSummaries() {
  const dispatch = useStoreDispatch();
  return useCallback(() => dispatch(doFetchUserOrders()), [dispatch]);
}

export const useOrderDetails = (orderId: OrderId) =>
  useStoreSelector(({ user }) => getFullOrderDetailsById(user, orderId));

export function useFetchOrderDetailsById(orderId: OrderId, animate = false) {
  const dispatch = useStoreDispatch();
  return useCallback(
    () => void dispatch(doFetchRegisteredOrderById(orderId, animate)),
    [dispatch, orderId, animate],
  );
}
