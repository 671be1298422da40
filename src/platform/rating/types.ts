/**
 * Lets the shopper rate the app in its store: within the app where that is preferred and possible, else on the
 * store's page. Returns whether one of them opened.
 */
export type OpenStoreRating = (options: { preferInApp: boolean }) => Promise<boolean>;
