import { settings } from '@/platform/settings';

import { pathSegment as s, pathSegments } from './urlParts';

type Id = string | number;
type InstrumentIds = { paymentIntentId: string; instrumentId: string };

export const base_url = settings.BASE_URL.replace(/\/$/, '');

const bagItem = (bagId: Id, itemId: Id) => `/commerce/v1/bags/${s(bagId)}/items/${s(itemId)}`;
const promoCodes = (orderId: Id) => `/checkout/v1/orders/${s(orderId)}/promocodes`;
const instrument = ({ paymentIntentId, instrumentId }: InstrumentIds) =>
  `/payment/v1/intents/${s(paymentIntentId)}/instruments/${s(instrumentId)}`;

/**
 * The platform's paths, relative to `base_url`. Two more, which the local platform imports too, are in
 * `config/localPlatform`.
 */
export const url_paths = {
  clientCredentialsAuth: 'authentication/v1/tokens',
  guestAuth: '/authentication/v1/guesttokens',

  account: {
    passwordReset: '/legacy/v1/account/password/recover',
    createGuest: '/account/v1/guestusers',
    createRegisteredUser: '/account/v1/users',
    login: '/account/v1/login',
    logout: '/account/v1/logout',
    details: '/account/v1/users/me',
    documentsById: (orderId: Id) => `/account/v1/orders/${s(orderId)}/documents`,
    /** A whole address: the invoice is downloaded outside the API client. */
    documentByFileId: (orderId: Id, fileId: Id) =>
      `${base_url}/account/v1/orders/${s(orderId)}/documents/${s(fileId)}`,
    patchRegisteredUserProfile: (userId: Id) => `/api/legacy/v1/users/${s(userId)}`,
    postNewPassword: '/api/legacy/v1/account/password/change',
  },
  addresses: {
    fetchOrPost: (userId: Id) => `/account/v1/users/${s(userId)}/addresses`,
    delete: (userId: Id, addressId: Id) => `/account/v1/users/${s(userId)}/addresses/${s(addressId)}`,
  },
  addressSchema: { fetch: (countryId: Id) => `/account/v1/countries/${s(countryId)}/addressSchemas` },
  legacyAddressBook: {
    fetchOrPostAddress: '/legacy/v1/addressbook',
    deleteAddress: (addressId: Id) => `/legacy/v1/addressbook/${s(addressId)}`,
  },

  wishlists: {
    fetchWishlist: (wishlistId: Id) => `/commerce/v1/wishlists/${s(wishlistId)}`,
    mergeWishlist: (sourceId: Id, targetId: Id) =>
      `/commerce/v1/wishlists/${s(targetId)}/merge/${s(sourceId)}`,
    postWishlistItem: (wishlistId: Id) => `/commerce/v1/wishlists/${s(wishlistId)}/items`,
    deleteOrPatchWishlistItem: ({ wishlistId, itemId }: { wishlistId: Id; itemId: Id }) =>
      `/commerce/v1/wishlists/${s(wishlistId)}/items/${s(itemId)}`,
  },
  bags: {
    fetchBagDetails: (bagId: Id) => `/commerce/v1/bags/${s(bagId)}`,
    postBagItem: (bagId: Id) => `/commerce/v1/bags/${s(bagId)}/items`,
    patchBagItem: bagItem,
    deleteBagItem: bagItem,
    mergeBag: (sourceId: Id, targetId: Id) => `/commerce/v1/bags/${s(targetId)}/merge/${s(sourceId)}`,
  },

  listing: '/commerce/v1/listing',
  sets: (slugOrId: Id) => `/commerce/v1/sets/${pathSegments(String(slugOrId))}`,
  categories: { main: '/commerce/v1/categories', top: '/commerce/v1/categories/top' },
  products: {
    details: (productId: Id) => `/commerce/v1/products/${s(productId)}`,
    sizeGuides: (productId: Id) => `/commerce/v1/products/${s(productId)}/sizeguides`,
    sizeScale: '/commerce/v1/sizescalemappings',
    variantsMeasurements: (productId: Id) => `/commerce/v1/products/${s(productId)}/variantsMeasurements`,
    colorGrouping: (productId: Id) => `/commerce/v1/products/${s(productId)}/colorgrouping`,
    attributes: (productId: Id) => `/commerce/v1/products/${s(productId)}/attributes`,
    colorSets: (productId: Id) => `/commerce/v1/products/${s(productId)}/colorsets`,
  },
  search: {
    intent: '/commerce/v1/search/intent',
    suggestions: '/commerce/v1/search/suggestions',
    didYouMean: '/commerce/v1/search/didyoumean',
    facets: '/commerce/v1/search/products/facets',
  },
  marketing: { subscriptions: '/marketing/v1/subscriptions' },
  content: { search: '/content/v1/search/contents' },

  orders: {
    registered: '/legacy/v1/orders',
    registeredById: (orderId: Id) => `/legacy/v1/orders/${s(orderId)}`,
    guestById: (orderId: Id) => `/legacy/v1/guestorders/${s(orderId)}`,
  },
  settings: {
    country: (code: string) => `/settings/v1/countries/${s(code)}`,
    state: (code: string) => `/settings/v1/countries/${s(code)}/states`,
    platformInstances: (instanceId: Id) => `/settings/v1/platforminstances/${s(instanceId)}`,
    sitefeatures: '/settings/v1/sitefeatures',
  },

  checkout: {
    postCheckout: '/checkout/v1/orders',
    byOrderId: (orderId: Id) => `/checkout/v1/orders/${s(orderId)}`,
    postChargeCheckout: (orderId: Id) => `/checkout/v1/orders/${s(orderId)}/charges`,
    fetchCheckoutCharges: (orderId: Id, chargeId: Id) =>
      `/checkout/v1/orders/${s(orderId)}/charges/${s(chargeId)}`,
    putPromoCode: promoCodes,
    removePromoCode: promoCodes,
  },
  payment: {
    paymentInstruments: (paymentIntentId: string) => `/payment/v1/intents/${s(paymentIntentId)}/instruments`,
    singlePaymentInstrument: instrument,
    instrumentPaymentDetails: instrument,
    tokens: '/payment/v1/tokens',
    deletePaymentToken: (tokenId: Id) => `/checkout/v1/payments/tokens/${s(tokenId)}`,
    fetchPaymentMethods: (orderId: Id) => `/v1/orders/${s(orderId)}/paymentmethods`,
  },

  loyalty: {
    userDetails: '/mk/loyalty/v1/user',
    campaigns: '/mk/loyalty/v1/campaigns',
    redemptionOptions: '/mk/loyalty/v1/redemption-options',
    redeem: '/mk/loyalty/v1/redeem',
    actions: '/mk/loyalty/v1/actions',
    birthday: '/mk/loyalty/v1/birthday',
    feedbackForm: '/communication/v1/forms/feedback-loyalty/data',
  },
};
