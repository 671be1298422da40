export type AnalyticsItem = { item_brand: string; item_id: string; item_name: string; quantity?: number };

/** A `value` goes together with its `currency`. */
export type ItemParams = { items: AnalyticsItem[]; value?: number; currency?: string };

type Properties = Record<string, string | null>;

/** What the analytics service does itself. */
export type AnalyticsBase = {
  /** An event by its name. Features log theirs by a key of the event tables. */
  logEvent(name: string, params?: object): Promise<void>;
  setUserId(id: string | null): Promise<void>;
  setUserProperty(name: string, value: string | null): Promise<void>;
  setUserProperties(properties: Properties): Promise<void>;
  /** How long, in ms, a session lasts without activity. */
  setSessionTimeoutDuration(milliseconds: number): Promise<void>;
};

/** The service's standard events, which its reports know by name. */
type StandardEvents = {
  logAppOpen(): Promise<void>;
  logTutorialBegin(): Promise<void>;
  logTutorialComplete(): Promise<void>;
  logScreenView(params: { screen_class: string; screen_name: string }): Promise<void>;
  logLogin(params: { method: string }): Promise<void>;
  logSignUp(params: { method: string }): Promise<void>;
  logShare(params: { method: string; item_id: string; content_type: string }): Promise<void>;
  logSearch(params: { search_term: string }): Promise<void>;
  logViewSearchResults(params: { search_term: string }): Promise<void>;
  logViewItemList(params: { item_list_id?: string; item_list_name?: string }): Promise<void>;
  logViewItem(params: ItemParams): Promise<void>;
  logAddToWishlist(params: ItemParams): Promise<void>;
  logAddToCart(params: ItemParams): Promise<void>;
  logRemoveFromCart(params: ItemParams): Promise<void>;
  logBeginCheckout(params: ItemParams): Promise<void>;
  logSetCheckoutOption(params: { checkout_step?: number; checkout_option?: string }): Promise<void>;
  logAddPaymentInfo(params: ItemParams & { coupon?: string; payment_type?: string }): Promise<void>;
  logPurchase(
    params: ItemParams & { transaction_id: string; coupon?: string; shipping?: number; tax?: number },
  ): Promise<void>;
};

export type AnalyticsService = AnalyticsBase & StandardEvents;
