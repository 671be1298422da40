/** The parameters of a link. They come from outside: a value may be anything. */
export type LinkParams = Record<string, unknown>;

export type OpenedLink = {
  params?: LinkParams;
  /** The address that opened the app. */
  uri?: string | null;
  error?: unknown;
};

export type LinkContentProperties = {
  canonicalUrl?: string;
  canonicalIdentifier?: string;
  title?: string;
  contentDescription?: string;
  contentImageUrl?: string;
  contentMetadata?: {
    sku?: string;
    price?: number | string;
    quantity?: number;
    currency?: string;
    productName?: string;
    productBrand?: string;
    /** Becomes the parameters of a link to this content. */
    customMetadata?: Record<string, string>;
  };
};

export type LinkContent = {
  generateShortUrl(
    linkProperties?: { feature?: string; channel?: string },
    controlParams?: Record<`$${string}`, string>,
  ): Promise<{ url: string }>;
  /** Frees what the phone holds for it. */
  release(): void;
};

type BranchEventName =
  | 'AddPaymentInfo'
  | 'AddToCart'
  | 'AddToWishlist'
  | 'CompleteRegistration'
  | 'CompleteTutorial'
  | 'InitiatePurchase'
  | 'Purchase'
  | 'Search'
  | 'Share'
  | 'ViewCart'
  | 'ViewItem'
  | 'ViewItems';

type BranchEventParams = {
  revenue?: number | string;
  currency?: string;
  coupon?: string;
  shipping?: number | string;
  tax?: number | string;
  transactionID?: string;
  description?: string;
  searchQuery?: string;
  customData?: Record<string, string>;
};

export type DeepLinks = {
  /**
   * Calls the one listener for every link that opens the app. The link that started the app is kept until there is a
   * listener.
   */
  onLinkOpened(listener: (link: OpenedLink) => void): () => void;
  setBranchIdentity(userId: string): void;
  setIsBranchTrackingEnabled(isEnabled: boolean): void;
  /** Logs a commerce event. */
  logBranchEvent(event: {
    eventName: BranchEventName;
    params?: BranchEventParams;
    contentItems?: LinkContent | LinkContent[];
  }): Promise<void>;
  /** Describes content for which short links can be generated. */
  createBranchUniversalObject(content: {
    canonicalIdentifier: string;
    properties: LinkContentProperties;
  }): Promise<LinkContent>;
  /** The address is one of the service's own short links. */
  isBranchLink(url: string): boolean;
  /** Opens a link within the app, the way one that comes from outside is opened. */
  openBranchURL(url: string): Promise<void>;
};
