import type { Shape } from './shape.ts';

/** The records that clients read, as they read them. */

const PRICE: Shape = {
  priceInclTaxes: 'number',
  priceExclTaxes: 'number',
  priceInclTaxesWithoutDiscount: 'number',
  discountInclTaxes: 'number',
  discountExclTaxes: 'number',
  discountRate: 'number',
  taxesRate: 'number',
  taxesValue: 'number',
  taxType: 'text',
  tags: ['text'],
  formattedPrice: 'text',
  formattedPriceWithoutDiscount: 'text',
  formattedPriceWithoutCurrency: 'text',
};

const PRODUCT_OF_LINE = {
  id: 'number',
  productId: 'number',
  merchantId: 'number',
  quantity: 'number',
  price: PRICE,
  attributes: [{ type: 'number', description: 'text', value: 'text' }],
  images: { images: [{ order: 'number', size: 'text', url: 'text' }] },
  colors: [{ tags: ['text'], color: { name: 'text' } }],
  categories: [{ id: 'number', name: 'text', parentId: 'number', gender: 'number' }],
} satisfies Shape;

const NAMED_LINE = { ...PRODUCT_OF_LINE, productName: 'text', brandName: 'text' } satisfies Shape;

const SIZES: Shape = [{ sizeId: 'text', sizeDescription: 'text', scaleAbbreviation: 'text' }];

export const TOKEN: Shape = { accessToken: 'text', expiresIn: 'number' };

export const GUEST: Shape = {
  id: 'number',
  isGuest: 'boolean',
  expiryDate: 'date',
  bagId: 'text',
  wishlistId: 'text',
};

export const PROFILE: Shape = {
  id: 'number',
  isGuest: 'boolean',
  email: 'text',
  name: 'text',
  phoneNumber: 'text',
  bagId: 'text',
  wishlistId: 'text',
};

export const COUNTRY: Shape = {
  code: 'text',
  name: 'text',
  nativeName: 'text',
  structures: ['text'],
  platformId: 'number',
  cultures: ['text'],
  isDefault: 'boolean',
  newsletterSubscriptionOptionDefault: 'boolean',
  isCountryDefault: 'boolean',
  continentId: 'number',
  currencies: [{ id: 'number', name: 'text', isoCode: 'text', cultureCode: 'text', symbol: 'text' }],
};

const amounts = (...names: string[]): Record<string, Shape> =>
  Object.fromEntries(
    names.flatMap(name => [
      [name, 'number'],
      [`formatted${name[0]?.toUpperCase()}${name.slice(1)}`, 'text'],
    ]),
  );

const TOTALS = amounts(
  'grandTotal',
  'subTotalAmount',
  'subTotalAmountExclTaxes',
  'totalDiscount',
  'totalShippingFee',
  'totalTaxes',
  'totalDomesticTaxes',
);

export const BAG: Shape = {
  id: 'text',
  count: 'number',
  hadUnavailableItems: 'boolean',
  items: [{ ...NAMED_LINE, sizes: SIZES, fulfillmentInfo: 'record', promotionDetail: 'record' }],
  bagSummary: {
    currency: 'text',
    currencySymbol: 'text',
    taxType: 'text',
    dateCreated: 'text',
    dateUpdated: 'text',
    ...TOTALS,
    ...amounts('totalProductPromotionDiscount'),
  },
};

export const WISHLIST: Shape = {
  count: 'number',
  items: [{ ...NAMED_LINE, labels: 'list', variants: 'list', sizes: SIZES }],
};

const ADDRESS = {
  id: 'text',
  firstName: 'text',
  lastName: 'text',
  addressLine1: 'text',
  addressLine2: 'text',
  zipCode: 'text',
  phone: 'text',
  city: { id: 'number', name: 'text', stateId: 'number', countryId: 'number' },
  state: { id: 'number', code: 'text', name: 'text', countryId: 'number' },
  country: {
    id: 'number',
    name: 'text',
    nativeName: 'text',
    alpha2Code: 'text',
    alpha3Code: 'text',
    culture: 'text',
    region: 'text',
    regionId: 'number',
    subfolder: 'text',
    continentId: 'number',
  },
  userId: 'number',
  isDefaultBillingAddress: 'boolean',
  isDefaultShippingAddress: 'boolean',
} satisfies Shape;

export const SAVED_ADDRESS: Shape = {
  ...ADDRESS,
  isCurrentShipping: 'boolean',
  isCurrentPreferred: 'boolean',
  createdDate: 'date',
};

const SHIPPING = {
  price: 'number',
  discount: 'number',
  merchants: ['number'],
  shippingCostType: 'number',
  shippingWithoutCapped: 'number',
  baseFlatRate: 'number',
  shippingService: {
    id: 'number',
    name: 'text',
    description: 'text',
    type: 'text',
    minEstimatedDeliveryHour: 'number',
    maxEstimatedDeliveryHour: 'number',
    trackingCodes: 'list',
  },
} satisfies Shape;

export const SAVED_CARD: Shape = {
  id: 'text',
  paymentOption: 'text',
  cardLast4Numbers: 'text',
  expiryMonth: 'number',
  expiryYear: 'number',
  usedDate: 'date',
  tokenExpired: 'boolean',
  forceCvvRequest: 'boolean',
};

export const CHECKOUT: Shape = {
  id: 'number',
  checkoutOrder: {
    id: 'number',
    orderId: 'text',
    createdDate: 'date',
    updatedDate: 'date',
    currency: 'text',
    ...TOTALS,
    ...amounts('totalCredit'),
    totalQuantity: 'number',
    paymentIntentId: 'text',
    shippingAddress: ADDRESS,
    billingAddress: ADDRESS,
    items: [
      {
        ...NAMED_LINE,
        checkoutOrderId: 'number',
        productSlug: 'text',
        brandId: 'number',
        merchantName: 'text',
        variantId: 'text',
        size: 'text',
        scale: 'text',
        sizeDescription: 'text',
        status: 'number',
        tags: 'list',
        variants: [
          {
            id: 'text',
            merchantId: 'number',
            price: 'record',
            quantity: 'number',
            size: 'text',
            scale: 'text',
          },
        ],
      },
    ],
    checkoutOrderMerchants: [
      { merchantId: 'number', merchantName: 'text', salesTax: 'number', shipping: SHIPPING },
    ],
    tags: ['text'],
    hadUnavailableItems: 'boolean',
    isGuestUser: 'boolean',
    userId: 'number',
    countryId: 'number',
    status: 'number',
    customerType: 'number',
    locale: 'text',
    taxType: 'text',
    shippingMode: 'text',
    credits: 'list',
  },
  shippingOptions: [{ ...SHIPPING, formattedPrice: 'text' }],
  userPaymentTokens: 'list',
  orderStatus: 'number',
  paymentMethods: {
    customerAccounts: [
      { type: 'text', id: 'text', description: 'text', code: 'text', paymentOptions: 'list' },
    ],
    creditCard: { type: 'text', creditCards: [{ id: 'text', description: 'text', code: 'text' }] },
  },
};

export const CHARGE: Shape = { id: 'text', status: 'text' };

export const INSTRUMENT: Shape = {
  id: 'text',
  method: 'text',
  option: 'text',
  status: 'text',
  amounts: [{ classification: 'text', value: 'number', settledValue: 'number', refundedValue: 'number' }],
  payer: 'record',
  data: 'record',
  installments: { quantity: 'number' },
  shopperInteraction: 'text',
};

export const ORDER_DETAILS: Shape = {
  checkoutOrderId: 'number',
  createdDate: 'text',
  ...TOTALS,
  shippingAddress: ADDRESS,
  items: [
    {
      ...PRODUCT_OF_LINE,
      merchantOrderId: 'number',
      shortDescription: 'text',
      size: 'text',
      shippingService: { name: 'text' },
    },
  ],
};

export const LOYALTY_MEMBER: Shape = {
  first_name: 'text',
  last_name: 'text',
  vip_tier_name: 'text',
  points_balance: 'number',
  opted_in_at: 'date',
  history_items: [{ action: 'text', points: 'number', status: 'text', created_at: 'date' }],
};

export const CAMPAIGNS: Shape = [{ type: 'text', title: 'text', reward_text: 'text', details: 'text' }];

export const REWARDS: Shape = [
  { id: 'number', name: 'text', amount: 'number', cost_text: 'text', description: 'text' },
];
