import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { toFailure } from '@/api/errors/failure';
import * as slice from '@/session/slices/orders';
import type { Operation } from '@/store/actions';

import { createMemberOperation } from '../memberOperation';
import { fetchOrders, fetchRegisteredOrderById } from './requests';

export function doFetchUserOrders(): Operation {
  performLayoutAnimation();
  return createMemberOperation({
    request: slice.doFetchOrdersRequest(),
    send: fetchOrders,
    success({ items }) {
      performLayoutAnimation();
      return slice.doFetchOrdersSuccess(items.entries);
    },
    failure(error) {
      performLayoutAnimation();
      return slice.doFetchOrdersFailure(toFailure(error));
    },
  });
}

export const doFetchRegisteredOrderById = (orderId: string, animate = false) =>
  createMemberOperation({
    request: slice.doFetchRegisteredOrderRequest(orderId),
    send: () => fetchRegisteredOrderById(orderId),
    success(res) {
      performLayoutAnimation({ ignore: !animate });
      return slice.doFetchRegisteredOrderSuccess({ orderId, res });
    },
    failure: error => slice.doFetchRegisteredOrderFailure({ orderId, error: toFailure(error) }),
  });
