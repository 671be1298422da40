import { stringifyQueryParams } from './stringifyQueryParams';
import { TYPE_FILTER, TYPE_REQUEST } from './types';
import type { IntentResource, ProductAnswer, SearchFetchParams, SearchIntentResponse } from './types';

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

/** What to open for an answer: a list or a product's page. Nothing for answers that lead out of the app. */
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
