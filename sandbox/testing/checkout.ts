import type { Answer, Call } from './shop.ts';

export const NEW_YORK = {
  firstName: 'Ada',
  lastName: 'Field',
  addressLine1: '1 Main Street',
  city: { name: 'New York' },
  state: { name: 'New York', code: 'NY', id: 46 },
  country: { id: 216, name: 'US' },
  zipCode: '10001',
  phone: '2125550100',
};

export const RETURN = {
  returnUrl: 'https://shop.example/shop-web',
  cancelUrl: 'https://shop.example/shop-web/payment-webview-cancel',
};

type Shopper = { call: Call; profile: { bagId: string } };

export const addToBag = ({ call, profile }: Shopper, offer: Record<string, unknown> = {}): Promise<Answer> =>
  call(`POST /commerce/v1/bags/${profile.bagId}/items`, {
    productId: 1001,
    merchantId: 11218,
    quantity: 1,
    size: 28,
    scale: 16319,
    ...offer,
  });

export const bagCount = async ({ call, profile }: Shopper): Promise<number> =>
  (await call(`GET /commerce/v1/bags/${profile.bagId}?hydrate=true`)).body.count;

/** An order for what is in the bag, on its way to New York. */
export const orderBag = async ({ call, profile }: Shopper) => {
  const { body: created } = await call('POST /checkout/v1/orders', {
    bagId: profile.bagId,
    usePaymentIntent: true,
  });
  const path = `/checkout/v1/orders/${created.id}`;
  const { body: checkout } = await call(`PATCH ${path}`, {
    shippingAddress: NEW_YORK,
    billingAddress: NEW_YORK,
    email: 'ada@field.example',
  });
  const instruments = `/payment/v1/intents/${checkout.checkoutOrder.paymentIntentId}/instruments`;
  /** The order's total as it is now. */
  const amounts = async () => {
    const { body } = await call(`PATCH ${path}`, {});
    return [{ value: body.checkoutOrder.grandTotal, classification: 'domestic' }];
  };
  const charge = () => call(`POST ${path}/charges`, RETURN);
  return {
    path,
    instruments,
    checkout,
    amounts,
    charge,
    payWith: async (method: string, rest: Record<string, unknown> = {}): Promise<Answer> => {
      await call(`POST ${instruments}`, { method, payer: {}, amounts: await amounts(), ...rest });
      return charge();
    },
  };
};
