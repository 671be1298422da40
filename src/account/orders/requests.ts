import { constants } from '@/api/constants';
import { request } from '@/api/request';
import { list, maybe, orElse, record, text } from '@/api/shapes';
import { orderDetailsShape, orderSummaryShape } from '@/session/slices/orders';

const { account, orders } = constants.url_paths;

/** The whole history of the signed-in shopper: there are no pages. */
export const fetchOrders = () =>
  request({
    name: 'fetchOrders',
    path: orders.registered,
    // Somebody who has never ordered may have no `items`.
    answer: record({ items: orElse(record({ entries: list(orderSummaryShape) }), { entries: [] }) }),
  });

export const fetchRegisteredOrderById = (orderId: string) =>
  request({
    name: 'fetchRegisteredOrderById',
    path: orders.registeredById(orderId),
    answer: orderDetailsShape,
  });

/** The invoices of an order. One that is still being written has no file. */
export const fetchOrderDocuments = (orderId: string) =>
  request({
    name: 'fetchOrderDocuments',
    path: account.documentsById(orderId),
    query: { types: 'ComercialInvoice' },
    answer: list(record({ fileId: maybe(text) })),
  });
