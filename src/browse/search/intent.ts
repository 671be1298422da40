import type { SearchIntentResponse } from './requests';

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

type IntentResource = SearchIntentResponse['resources'][number];

/** The parameters with which a listing shows the results of a search term. */
export type SearchFetchParams = {
  /** Pieces of the listing's path, joined by slashes; "" for none. */
  slugsUrl: string;
  queryParams: Record<string, string>;
};

/** A term that names a single product. */
export type ProductAnswer = { productId: string };

/** Several values of one parameter are sent as one text. */
export const stringifyQueryParams = (params: Record<string, readonly (string | number)[]>) =>
  Object.fromEntries(Object.entries(params).map(([name, values]) => [name, values.join('|')]));

/** These can be pieces of a listing's path, in this order. */
const PATH_KINDS = [TYPE_FILTER.GENDER, TYPE_FILTER.BRANDS, TYPE_FILTER.CATEGORIES];

const getQueryName = (kind: TYPE_FILTER): string =>
  kind === TYPE_FILTER.TEXT ? 'query' : (TYPE_FILTER[kind]?.toLowerCase() ?? '');

const getOnlySlug = ({ values }: IntentResource) => (values.length === 1 ? values[0]!.slug : undefined);

function getListingParams(resources: readonly IntentResource[]): SearchFetchParams {
  const inPath = PATH_KINDS.flatMap(
    kind => resources.find(resource => resource.typeFilter === kind && getOnlySlug(resource)) ?? [],
  );
  const inQuery = resources.filter(resource => !inPath.includes(resource));
  const values = inQuery.map(resource => [
    getQueryName(resource.typeFilter),
    resource.values.map(({ value }) => value),
  ]);
  return {
    slugsUrl: inPath.map(getOnlySlug).join('/'),
    queryParams: stringifyQueryParams(Object.fromEntries(values)),
  };
}

function getProductAnswer(resources: readonly IntentResource[]): ProductAnswer | undefined {
  const productId = resources
    .filter(({ typeFilter }) => typeFilter === TYPE_FILTER.PRODUCTID)
    .flatMap(({ values }) => values)
    .find(({ value }) => value)?.value;
  return productId ? { productId } : undefined;
}

/** The list or product that a search answer refers to. Undefined for answers that refer to web pages. */
export function getListingOrProductParams({
  typeRequest,
  resources,
}: SearchIntentResponse): SearchFetchParams | ProductAnswer | undefined {
  if (typeRequest === TYPE_REQUEST.LISTING) return getListingParams(resources);
  return typeRequest === TYPE_REQUEST.PRODUCT ? getProductAnswer(resources) : undefined;
}

const has = (value: unknown, field: string) =>
  typeof value === 'object' && value !== null && (value as Record<string, unknown>)[field] !== undefined;

export const isValidListingParams = (value: unknown): value is SearchFetchParams =>
  has(value, 'slugsUrl') && has(value, 'queryParams');

export const isValidProductParams = (value: unknown): value is ProductAnswer => has(value, 'productId');
