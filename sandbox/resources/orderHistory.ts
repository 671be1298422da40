import { notFound } from '../errors.ts';
import { uuidOf } from '../ids.ts';
import { historyRecord, orderDetails } from '../model/orderRecords.ts';
import type { Order } from '../model/orders.ts';
import { orderHistory } from '../model/orders.ts';
import { drawInvoice } from '../pages/invoice.ts';
import type { Router, SandboxRequest } from '../router.ts';
import { Reply } from '../router.ts';
import type { SandboxContext } from '../types.ts';
import { callingMember } from './users.ts';

/** The paid orders of a member, under the number that the shopper sees, with their invoices. */
export const registerOrderHistory = (platform: Router, context: SandboxContext): void => {
  const router = platform.under('', { access: 'member' });
  const history = (request: SandboxRequest) => orderHistory(context, callingMember(context, request).id);
  const paidOrder = (request: SandboxRequest, number: string): Order => {
    const order = history(request).find(({ code }) => code === number);
    if (!order) throw notFound('The order');
    return order;
  };

  router.get('/legacy/v1/orders', request => {
    const entries = history(request).map(order => historyRecord(order, request));
    return { items: { entries, number: 1, totalPages: 1, totalItems: entries.length } };
  });

  router.get('/legacy/v1/orders/:id', request =>
    orderDetails(paidOrder(request, request.params.id), request),
  );

  // A document that is still being written has no file yet.
  router.get('/account/v1/orders/:id/documents', request => {
    const order = paidOrder(request, request.params.id);
    return [{ type: 'ComercialInvoice', fileId: invoiceId(order) }, { type: 'ComercialInvoice' }];
  });

  router.get('/account/v1/orders/:id/documents/:fileId', async request => {
    const order = paidOrder(request, request.params.id);
    if (request.params.fileId !== invoiceId(order)) throw notFound('The document');
    return new Reply({
      body: await drawInvoice(order),
      headers: {
        'content-type': 'application/pdf',
        'content-disposition': `inline; filename="mirelka-invoice-${order.code}.pdf"`,
      },
    });
  });
};

const invoiceId = ({ id }: Order): string => uuidOf(`invoice ${id}`);
