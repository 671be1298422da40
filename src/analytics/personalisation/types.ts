/** Where in the app a request comes from, by the type of page. */
export const DYDataContext = {
  CART: { type: 'CART', location: 'CartScreen' },
  HOMEPAGE: { type: 'HOMEPAGE', location: 'HomeScreen' },
  CATEGORY: { type: 'CATEGORY', location: 'ProductListingsScreen' },
  PRODUCT: { type: 'PRODUCT', location: 'ProductDetailsScreen' },
  OTHER: { type: 'OTHER', location: 'Other' },
} as const;

export type DYPageType = keyof typeof DYDataContext;

/** Campaigns that the app knows by name. */
export const DY_Selectors = {
  Default_Sort_Campaign: 'Default Sort Campaign',
  Cart_Recs: 'Cart Recs',
  PDP_Recs: 'PDP Recs',
  Home_Screen_Recs: 'Home Screen Recs',
  Checkout_Popup: 'Checkout Popup',
} as const;

type CartLine = { productId: string; quantity: number; itemPrice: number };
type Cart = { value: number; currency: string; cart: CartLine[] };
type CartChange = Cart & { productId: string; quantity: number };

/** What features report. The service understands the kinds that have a `dyType`; the rest is this shop's own. */
export type DYEvent =
  | { name: 'Add to Cart'; properties: { dyType: 'add-to-cart-v1' } & CartChange }
  | { name: 'Remove from Cart'; properties: { dyType: 'remove-from-cart-v1' } & CartChange }
  | { name: 'Add to Wishlist'; properties: { dyType: 'add-to-wishlist-v1'; productId: string } }
  | { name: 'Sign Up'; properties: { dyType: 'signup-v1'; hashedEmail: string } }
  | { name: 'Login'; properties: { dyType: 'login-v1'; hashedEmail: string } }
  | {
      name: 'Newsletter Subscription';
      properties: { dyType: 'newsletter-subscription-v1'; hashedEmail: string };
    }
  | { name: 'Purchase'; properties: { dyType: 'purchase-v1'; uniqueTransactionId: string } & Cart }
  | { name: 'Keyword Search'; properties: { dyType: 'keyword-search-v1'; keywords: string } }
  | { name: 'Applied a Filter'; properties: { pageType: 'PLP' | 'Search Result' | 'Product Set' } }
  | { name: 'Below the Fold Tap'; properties: { type: string } }
  | { name: 'Start Checkout'; properties?: undefined }
  | { name: 'Homepage Top Carousel Click'; properties: { carouselCardName: string } }
  | { name: 'Featured Category Click'; properties: { category: string } };

type DYEngagement = { type: 'CLICK'; decisionId: string } | { type: 'SLOT_CLICK'; slotId: string };

export type DYRequestParams = {
  type?: DYPageType;
  /** What the page shows: names of categories, ids of products. */
  data?: string[];
  /** A location in place of the type's own. */
  contextType?: string;
  options?: { isImplicitPageview?: boolean };
  selectors?: string[];
  userId?: string;
  sessionId?: string;
  events?: DYEvent[];
  engagements?: DYEngagement[];
};

type DYSlot = { sku: string; slotId: string };

type DYChoice = {
  decisionId: string;
  variations: { payload: { data: { slots?: DYSlot[]; custom?: Partial<Record<string, string>> } } }[];
};

export type DYResponse = { choices?: DYChoice[]; cookies?: { name: string; value: string }[] };
