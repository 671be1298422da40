/** What a listing is asked for so that it shows the products of a search term. */
export type SearchFetchParams = {
  /** Pieces of the listing's path, joined by slashes; "" for none. */
  slugsUrl: string;
  queryParams: Record<string, string>;
};

/** A term that names a single product. */
export type ProductAnswer = { productId: string };

export type SearchSuggestion = {
  suggestion: string;
  /** Tells corrections apart. */
  resourceId?: number | string;
};

export enum TYPE_REQUEST {
  LISTING = 0,
  PRODUCT = 1,
  REDIRECT = 2,
}

export enum TYPE_FILTER {
  PRODUCTID = 0,
  BRANDS = 1,
  CATEGORIES = 2,
  GENDER = 3,
  MATERIALS = 4,
  ATTRIBUTES = 5,
  SIZES = 6,
  PRICE = 7,
  COLORS = 8,
  PRICETYPE = 9,
  TEXT = 10,
}

export type IntentResource = { typeFilter: TYPE_FILTER; values: { value: string; slug?: string | null }[] };

/** What the platform takes a search term for. */
export type SearchIntentResponse = { typeRequest: TYPE_REQUEST; resources: IntentResource[] };
