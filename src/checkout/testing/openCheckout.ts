import { emptyBagData } from '@/bag/slice';
import { makeBagLine } from '@/catalog/testing/products';
import { GUEST, MEMBER, openApp } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';
import type { Answer, Request } from '@/testing/stubPlatform';

type Charge = { id: string; status: string; redirectUrl?: string };
type Order = {
  id: number;
  body: Record<string, unknown>;
  total: number;
  promocode?: string;
  charges: Charge[];
};

const NEW_YORK = {
  id: 'home',
  firstName: 'Robin',
  lastName: 'Lee',
  addressLine1: '1 Main St',
  addressLine2: '',
  zipCode: '10001',
  phone: '5550100',
  city: { id: 3, name: 'New York', stateId: 33, countryId: 216 },
  state: { id: 33, code: 'NY', name: 'New York', countryId: 216 },
  country: { id: 216, name: 'United States', alpha2Code: 'US', continentId: 5 },
  createdDate: '2024-01-01T00:00:00Z',
};

export const makeShippingOption = (id: number, price: number) => ({
  price,
  formattedPrice: `$${price}`,
  shippingService: { id, name: `Service ${id}`, description: '', type: 'Standard' },
});

export const makeCard = (id: string, card: object = {}) => ({
  id,
  paymentOption: 'VISA',
  cardLast4Numbers: '1111',
  expiryMonth: 12,
  expiryYear: 2099,
  usedDate: '2024-01-01T00:00:00Z',
  tokenExpired: false,
  forceCvvRequest: false,
  ...card,
});

/** What the platform answers to a change of a paid order. */
const PAID = { status: 400, body: { errors: [{ code: 10016, message: 'The order has been paid.' }] } };

type Options = {
  isMember?: boolean;
  cards?: object[];
  answers?: Answers;
  /** What the platform adds to orders that go to these states. */
  taxes?: Record<string, number>;
  /** What a charge comes to. */
  charge?: (order: Order) => Omit<Charge, 'id'>;
};

/** The app with a shoe in the bag, against a platform that keeps orders, takes payments and empties the bag. */
export function openCheckout({
  isMember = true,
  cards = [makeCard('visa')],
  answers = {},
  taxes = {},
  charge = () => ({ status: 'Completed' }),
}: Options = {}) {
  const orders: Order[] = [];
  let bag = [makeBagLine()];
  let method = 'CreditCard';
  const { bagId } = isMember ? MEMBER : GUEST;

  const describeBag = () => ({ ...emptyBagData, id: bagId, count: bag.length, items: bag });
  const describe = ({ id, body, total, promocode }: Order) => {
    const shipping = body.shippingOption as { price: number } | undefined;
    const { state } = (body.shippingAddress ?? {}) as { state?: { name: string } };
    const tax = taxes[state?.name ?? ''] ?? 0;
    const grandTotal = total + tax + (shipping?.price ?? 0) - (promocode ? 10 : 0);
    return {
      id,
      checkoutOrder: {
        id,
        orderId: `MK${id}`,
        currency: 'USD',
        grandTotal,
        formattedGrandTotal: `$${grandTotal}`,
        promocode,
        paymentIntentId: `intent-${id}`,
        shippingAddress: body.shippingAddress ?? {},
        billingAddress: body.billingAddress ?? {},
        items: body.items,
        checkoutOrderMerchants: [{ merchantId: 1, shipping }],
      },
      shippingOptions: [makeShippingOption(2, 20), makeShippingOption(1, 5)],
      paymentMethods: { customerAccounts: [{ code: 'PayPalExp', max: 1000 }] },
      userPaymentTokens: cards,
    };
  };

  const findOrder = ({ path }: Request) => orders.find(({ id }) => path.split('/').includes(String(id)))!;

  const platform: Answers = {
    [`GET /commerce/v1/bags/${bagId}`]: () => ({ body: describeBag() }),
    'PATCH /commerce/v1/bags/*/items/*': ({ body }) => {
      bag = [makeBagLine({ quantity: (body as { quantity: number }).quantity })];
      return { body: describeBag() };
    },
    'GET /account/v1/users/*/addresses': { body: [NEW_YORK] },
    'POST /checkout/v1/orders': () => {
      if (bag.length === 0) return { status: 400 };
      const order = { id: 100 + orders.length, body: { items: bag }, total: 150, charges: [] };
      orders.push(order);
      return { body: describe(order) };
    },
    'PATCH /checkout/v1/orders/*': request => {
      const order = findOrder(request);
      if (order.charges.some(({ status }) => status === 'Completed')) return PAID;
      Object.assign(order.body, request.body);
      return { body: describe(order) };
    },
    'PUT /checkout/v1/orders/*/promocodes': request => {
      const order = findOrder(request);
      order.promocode = (request.body as { promocode: string }).promocode;
      // Without what the code doesn't change.
      return { body: { ...describe(order), shippingOptions: null, userPaymentTokens: null } };
    },
    'DELETE /checkout/v1/orders/*/promocodes': request => {
      const order = findOrder(request);
      order.promocode = undefined;
      return { body: describe(order) };
    },
    'GET /payment/v1/tokens': { body: cards },
    'GET /payment/v1/intents/*/instruments': { body: [] },
    'POST /payment/v1/intents/*/instruments': ({ body }) => {
      ({ method } = body as { method: string });
      return { body: { createdAt: '/instruments/new' } };
    },
    'GET /payment/v1/intents/*/instruments/*': () => ({ body: { id: 'new', method } }),
    'POST /checkout/v1/orders/*/charges': request => {
      const order = findOrder(request);
      const made = { id: `charge-${order.charges.length}`, ...charge(order) };
      order.charges.push(made);
      if (made.status === 'Completed') bag = [];
      return { status: 201, body: made };
    },
    'GET /checkout/v1/orders/*/charges/*': request => ({ body: findOrder(request).charges.at(-1) }),
  };

  const app = openApp({ ...platform, ...answers }, { isMember });
  return {
    ...app,
    orders,
    /** The shopper has paid on the provider's page. */
    payAtProvider(order: Order) {
      order.charges.at(-1)!.status = 'Completed';
      bag = [];
    },
    /** On another phone, say. */
    changeBagElsewhere(quantity: number) {
      bag = quantity > 0 ? [makeBagLine({ quantity })] : [];
    },
    countCharges: () => app.getRequests('POST /checkout/v1/orders/*/charges').length,
    beginning: isMember ? { bagId, userId: MEMBER.id, email: MEMBER.email } : { bagId, userId: GUEST.id },
  };
}

/** The platform does what it is asked, and the answer gets lost. */
export const losing =
  (answers: Answers, call: string) =>
  async (request: Request): Promise<Answer> => {
    const answer = answers[call];
    if (typeof answer === 'function') await answer(request);
    return 'no answer';
  };
