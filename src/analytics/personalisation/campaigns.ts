import type { QueryFunctionContext } from '@tanstack/react-query';

import { makeDYAPICall } from './makeDYAPICall';
import type { DYPageType, DYRequestParams, DYResponse } from './types';

type Context = Pick<QueryFunctionContext<readonly [string, DYRequestParams]>, 'queryKey' | 'signal'>;

/** For the query cache: what to ask for stands second in the key. A page that is left no longer waits. */
export const fetchDYScreenContent = ({ queryKey: [, params], signal }: Context) =>
  makeDYAPICall(params, 'choose', signal);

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
    const { choices } = await makeDYAPICall({ ...params, selectors: [selector] }, 'choose');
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
