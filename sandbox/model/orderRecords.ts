import { uuidOf } from '../ids.ts';
import { formatMoney, MERCHANTS } from '../money.ts';
import { REGIONS } from '../regions.ts';
import type { SandboxContext } from '../types.ts';
import { withFormatted } from './bags.ts';
import type { Client } from './lines.ts';
import { forClient, offerRecords } from './lines.ts';
import type { Order, OrderLine } from './orders.ts';
import { chosenShipping, deliveryOf, merchantsOf, paidCharge, totalsOf } from './orders.ts';
import { PAYMENT_METHODS } from './paymentMethods.ts';
import { cardRecords } from './payments.ts';
import { discountOf } from './promocodes.ts';
import { shippingOptions } from './shipping.ts';

const AMOUNTS = [
  'grandTotal',
  'subTotalAmount',
  'subTotalAmountExclTaxes',
  'totalDiscount',
  'totalShippingFee',
  'totalTaxes',
  'totalDomesticTaxes',
  'totalCredit',
] as const;

/** The order as every checkout call answers it. */
export const checkoutRecord = (context: SandboxContext, order: Order, client: Client) => ({
  id: order.id,
  checkoutOrder: checkoutOrder(context, order, client),
  shippingOptions: shippingOptions(deliveryOf(order)),
  paymentMethods: PAYMENT_METHODS,
  userPaymentTokens: order.isGuest || order.ownerId === undefined ? [] : cardRecords(context, order.ownerId),
  orderStatus: paidCharge(order) ? 1 : 0,
});

const checkoutOrder = (context: SandboxContext, order: Order, client: Client) => {
  const totals = totalsOf(order);
  return {
    id: order.id,
    orderId: order.code,
    status: paidCharge(order) ? 1 : 0,
    countryId: REGIONS[order.region].country.id,
    locale: REGIONS[order.region].country.culture,
    currency: REGIONS[order.region].currency,
    customerType: 0,
    userId: order.isGuest ? 0 : (order.ownerId ?? 0),
    isGuestUser: order.isGuest,
    createdDate: order.createdDate,
    updatedDate: order.updatedDate,
    tags: order.tags,
    hadUnavailableItems: false,
    shippingMode: 'ByMerchant',
    taxType: 'DAP',
    paymentIntentId: order.intentId,
    ...(order.promoCode && {
      promocode: order.promoCode.code,
      promotionEvaluationId: uuidOf(`${order.id} ${order.promoCode.code}`),
    }),
    credits: [],
    billingAddress: order.billingAddress,
    shippingAddress: order.shippingAddress,
    checkoutOrderMerchants: merchantShipping(order),
    items: order.lines.map(line => checkoutLine(context, order, line, client)),
    totalQuantity: order.lines.reduce((sum, { product }) => sum + product.quantity, 0),
    ...withFormatted(order.region, AMOUNTS, { ...totals, subTotalAmountExclTaxes: totals.subTotalAmount }),
  };
};

/** The first merchant's entry carries the price of the one delivery. */
const merchantShipping = (order: Order) => {
  const { formattedPrice: _formattedPrice, ...shipping } = chosenShipping(order);
  return merchantsOf(order).map((merchantId, index) => ({
    merchantId,
    merchantName: MERCHANTS[merchantId] ?? '',
    salesTax: 0,
    shipping: index === 0 ? shipping : { ...shipping, price: 0 },
  }));
};

const checkoutLine = (context: SandboxContext, order: Order, line: OrderLine, client: Client) => {
  const { product } = line;
  const known = context.catalogue.findProduct(product.productId);
  const price = product.price.priceInclTaxes * product.quantity;
  const discount = order.promoCode?.percent ? discountOf(order.promoCode, order.region, price) : 0;
  return {
    id: line.id,
    checkoutOrderId: order.id,
    ...forClient(product, client),
    merchantName: MERCHANTS[product.merchantId] ?? '',
    variantId: line.variantId,
    size: line.sizeId,
    scale: line.scale,
    sizeDescription: line.sizeDescription,
    status: 0,
    creationChannel: 0,
    variants: known ? offerRecords(known, order.region) : [],
    tags: [],
    isExclusive: false,
    isCustomizable: false,
    fulfillmentInfo: { isPreOrder: false },
    ...(discount > 0 && { promocodeDiscountPercentage: order.promoCode?.percent }),
    promotionDetail: {
      totalDiscountValue: discount,
      isProductOffer: false,
      formattedTotalDiscountValue: formatMoney(order.region, discount),
    },
    productAggregator: { images: { images: [], liveModelId: 0 } },
  };
};

const CHINESE_PROGRESS: Record<string, string> = {
  Processing: '处理中',
  OrderShipped: '已发货',
  OrderDelivered: '已送达',
  Cancelled: '已取消',
};

/** A paid order in the member's history. */
export const historyRecord = ({ code, createdDate, progress }: Order, { locale }: Client) => ({
  id: code,
  createdDate,
  status: (locale.language === 'zh-CN' && CHINESE_PROGRESS[progress]) || progress,
});

export const orderDetails = (order: Order, client: Client) => {
  const totals = totalsOf(order);
  const { shippingService } = chosenShipping(order);
  return {
    ...historyRecord(order, client),
    checkoutOrderId: order.id,
    currency: REGIONS[order.region].currency,
    ...withFormatted(order.region, AMOUNTS, { ...totals, subTotalAmountExclTaxes: totals.subTotalAmount }),
    ...(order.promoCode && { promocode: order.promoCode.code }),
    shippingAddress: order.shippingAddress,
    billingAddress: order.billingAddress,
    // Lists of bought pieces don't tell quantities.
    items: order.lines
      .flatMap(line => Array<OrderLine>(line.product.quantity).fill(line))
      .map(line => ({
        id: line.id,
        merchantOrderId: order.id * 10 + merchantsOf(order).indexOf(line.product.merchantId),
        ...forClient(line.product, client),
        quantity: 1,
        shortDescription: line.product.productName,
        size: line.sizeId,
        scale: line.scale,
        shippingService,
      })),
  };
};
