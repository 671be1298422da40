import type { QueryFunctionContext } from '@tanstack/react-query';

import { holdConnection } from '@/platform/outbox/connections';

import { makeDYAPICall } from './makeDYAPICall';
import type { DYPageType, DYRequestParams, DYResponse } from './types';

const choose = (params: DYRequestParams, signal?: AbortSignal) =>
  holdConnection(() => makeDYAPICall(params, 'choose', signal));

type Context = Pick<QueryFunctionContext<readonly [string, DYRequestParams]>, 'queryKey' | 'signal'>;

/** A query function, whose second key element holds the request. The request is aborted when the page is left. */
export const fetchDYScreenContent = ({ queryKey: [, params], signal }: Context) => choose(params, signal);

type CustomDataRequest = {
  userId?: string;
  sessionId?: string;
  selector: string;
  type: DYPageType;
  /** The campaign's field to read. */
  customKey: string;
};

/** Reads one setting from a campaign. Undefined if it is missing or the request fails. */
export async function getDYCustomData({ selector, customKey, ...params }: CustomDataRequest) {
  try {
    const { choices } = await choose({ ...params, selectors: [selector] });
    return choices?.[0]?.variations?.[0]?.payload.data.custom?.[customKey] || undefined;
  } catch {
    return undefined;
  }
}

/** The products that a campaign recommends, in its order. */
export function getProductIdsFromDYRes(response?: DYResponse) {
  const variation = response?.choices?.[0]?.variations?.[0];
  if (!variation) return undefined;
  const { slots = [], custom } = variation.payload.data;
  return { productRecommendationIds: slots.map(({ sku }) => Number(sku)), title: custom?.title };
}
