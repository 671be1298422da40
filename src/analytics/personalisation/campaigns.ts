import type { QueryFunctionContext } from '@tanstack/react-query';

import { holdConnection } from '@/platform/outbox/connections';

import { makeDYAPICall } from './makeDYAPICall';
import type { DYPageType, DYRequestParams, DYResponse } from './types';

const choose = (params: DYRequestParams, signal?: AbortSignal) =>
  holdConnection(() => makeDYAPICall(params, 'choose', signal));

type Context = Pick<QueryFunctionContext<readonly [string, DYRequestParams]>, 'queryKey' | 'signal'>;

/** For the query cache: what to ask for stands second in the key. A page that is left no longer waits. */
export const fetchDYScreenContent = ({ queryKey: [, params], signal }: Context) => choose(params, signal);

type CustomDataRequest = {
  userId?: string;
  sessionId?: string;
  selector: string;
  type: DYPageType;
  /** The campaign's field to read. */
  customKey: string;
};

/** One setting out of a campaign; nothing when there is none, or no answer. */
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
