import { LOCAL_PATHS, ORDER_TAGS_PATH } from '../../config/localPlatform.ts';
import { accessDenied, badRequest, PlatformError } from '../errors.ts';
import { isRecord, recordIn, requiredText, textIn, wholeNumberIn } from '../input.ts';
import { readAddress } from '../model/addresses.ts';
import { chargeOrder, findCharge } from '../model/charges.ts';
import { checkoutRecord } from '../model/orderRecords.ts';
import type { Charge, Order, OrderedItem } from '../model/orders.ts';
import {
  createOrder,
  deliveryOf,
  findOrderToChange,
  findOwnOrder,
  paidCharge,
  saveOrder,
  subTotalOf,
} from '../model/orders.ts';
import { usablePromoCode } from '../model/promocodes.ts';
import { shippingOption } from '../model/shipping.ts';
import { findMember } from '../model/shoppers.ts';
import type { Router, SandboxRequest } from '../router.ts';
import type { SandboxContext } from '../types.ts';
import { ownBag } from './bags.ts';

/** An order from its creation to its charge. */
export const registerCheckout = (router: Router, context: SandboxContext): void => {
  const answer = (request: SandboxRequest, order: Order) => checkoutRecord(context, order, request);

  router.post('/checkout/v1/orders', request => {
    const { caller, locale, body } = request;
    if (!caller || caller.kind === 'base') throw accessDenied();
    const bag = body['bagId'] === undefined ? undefined : ownBag(context, request, textIn(body, 'bagId'));
    const order = createOrder(context, {
      ownerId: caller.userId,
      isGuest: caller.kind === 'guest',
      region: locale.region,
      items: bag ? bag.lines : readItems(context, body['items']),
      bagId: bag?.id,
      email: findMember(context, caller.userId)?.email ?? '',
    });
    return answer(request, order);
  });

  router.patch('/checkout/v1/orders/:id', request => {
    const order = openOrder(context, request, request.params.id);
    const { body } = request;
    if (body['shippingAddress']) order.shippingAddress = readAddress(recordIn(body, 'shippingAddress'));
    if (body['billingAddress']) order.billingAddress = readAddress(recordIn(body, 'billingAddress'));
    if (body['email']) order.email = textIn(body, 'email');
    if (body['shippingOption']) {
      const { id } = recordIn(recordIn(body, 'shippingOption'), 'shippingService');
      order.shippingServiceId = shippingOption(deliveryOf(order), id).shippingService.id;
    }
    return answer(request, saveOrder(context, order));
  });

  router.put('/checkout/v1/orders/:id/promocodes', request => {
    const order = openOrder(context, request, request.params.id);
    const promoCode = usablePromoCode(context, requiredText(request.body, 'promocode'), {
      userId: order.ownerId ?? 0,
      region: order.region,
      subTotal: subTotalOf(order),
    });
    return answer(request, saveOrder(context, { ...order, promoCode }));
  });

  router.delete('/checkout/v1/orders/:id/promocodes', request => {
    const order = openOrder(context, request, request.params.id);
    return answer(request, saveOrder(context, { ...order, promoCode: undefined }));
  });

  router.post('/checkout/v1/orders/:id/charges', request => {
    const order = findOrderToChange(context, request.caller, request.params.id);
    const returnUrl = webAddress(request, 'returnUrl', '');
    const cancelUrl = webAddress(request, 'cancelUrl', '/payment-webview-cancel');
    return chargeRecord(request, order, chargeOrder(context, order, { returnUrl, cancelUrl }));
  });

  router.get('/checkout/v1/orders/:id/charges/:chargeId', request => {
    const order = findOwnOrder(context, request.caller, request.params.id);
    return chargeRecord(request, order, findCharge(order, request.params.chargeId));
  });

  /** Ties an order to the shopper's tracking id: {`orderId`, `tags`: ["TrackingCorrelationID|…"]}. */
  router.post(ORDER_TAGS_PATH, request => {
    const { body, caller } = request;
    const order = findOwnOrder(context, caller, wholeNumberIn(body, 'orderId'));
    const tags = body['tags'];
    if (!Array.isArray(tags) || !tags.every(tag => typeof tag === 'string')) {
      throw badRequest('"tags" must be a list of texts.');
    }
    saveOrder(context, { ...order, tags: [...new Set([...order.tags, ...tags])] });
    return { success: true };
  });
};

/** An order that can still be changed. */
const openOrder = (context: SandboxContext, request: SandboxRequest, id: string): Order => {
  const order = findOrderToChange(context, request.caller, id);
  if (paidCharge(order)) throw new PlatformError(400, 10016, 'The order has already been paid.');
  return order;
};

const readItems = (context: SandboxContext, items: unknown): OrderedItem[] => {
  if (!Array.isArray(items) || !items.every(isRecord)) throw badRequest('"bagId" or "items" is missing.');
  return items.map(item => {
    const productId = wholeNumberIn(item, 'productId');
    const size = context.catalogue
      .findProduct(productId)
      ?.sizes.find(({ offers }) => offers.some(({ variantId }) => variantId === item['variantId']));
    if (!size) throw badRequest('The product or its size does not exist.', 10014);
    return {
      productId,
      merchantId: wholeNumberIn(item, 'merchantId'),
      quantity: wholeNumberIn(item, 'quantity', { min: 1 }),
      sizeId: size.sizeId,
      scale: size.scale,
    };
  });
};

const webAddress = ({ body, origin }: SandboxRequest, name: string, defaultEnding: string): string => {
  const address = textIn(body, name) || origin + LOCAL_PATHS.shopWeb + defaultEnding;
  if (!URL.canParse(address) || !/^https?:/.test(address)) {
    throw badRequest(`"${name}" must be a web address.`);
  }
  // Fit for a header: the provider's page leads there.
  return new URL(address).href;
};

/**
 * The address of the provider's page must not contain the return address, because clients look for that to detect the
 * end of the payment.
 */
const chargeRecord = ({ origin }: SandboxRequest, order: Order, { id, status }: Charge) => ({
  id,
  status,
  ...(status === 'Processing' && {
    redirectUrl: `${origin}${LOCAL_PATHS.paymentProvider}/${order.id}/${id}`,
  }),
});
