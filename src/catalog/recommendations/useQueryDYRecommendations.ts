import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useEffect, useMemo, useState } from 'react';

import { fetchDYScreenContent, getProductIdsFromDYRes } from '@/analytics/personalisation/campaigns';
import { getValidUserAndSessionId } from '@/analytics/personalisation/dyUser';
import { doMakeDYAPICall, doSetUserAndSessionIdFromRes } from '@/analytics/personalisation/operations';
import type { DYPageType, DYRequestParams, DYResponse } from '@/analytics/personalisation/types';
import { querifyApiCall, QUERY_STALE_TIME, queryClient } from '@/api/queryClient';
import type { Operation } from '@/store/actions';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import { isProductByIdResItem } from '../model/types';
import type { ProductDetails } from '../model/types';
import { fetchProductDetails } from '../requests/products';

const NO_DATA = [''];

/** Stores the user and session ids from the answer, and reports an empty campaign. */
const doTakeAnswer =
  (answer: DYResponse): Operation =>
  async dispatch => {
    await dispatch(doSetUserAndSessionIdFromRes(answer));
    const choice = answer.choices?.[0];
    if (!choice || choice.variations?.length) return;
    await dispatch(
      doMakeDYAPICall({ engagements: [{ type: 'CLICK', decisionId: choice.decisionId }] }, 'engagement'),
    );
  };

/** The products that a campaign recommends for a page. Nothing is asked while there is no selector. */
export function useQueryDYRecommendations(type: DYPageType, selector: string, data: string[] = NO_DATA) {
  const dispatch = useStoreDispatch();
  const dyUser = useStoreSelector(({ user }) => user.dyUser);
  const ids = getValidUserAndSessionId({ dyUser });
  const params: DYRequestParams = { type, selectors: [selector], data, ...ids };

  const { data: screenContent } = useQuery({
    queryKey: [`fetchDYContent-${selector}`, params] as const,
    queryFn: async context => {
      const answer = await fetchDYScreenContent(context);
      dispatch(doTakeAnswer(answer)).catch(() => undefined);
      return answer;
    },
    staleTime: QUERY_STALE_TIME.FIVE_MINUTES,
    enabled: selector !== '',
    // The first answer contains a session id, which changes the query key. The old data is shown until the new query
    // has an answer.
    placeholderData: keepPreviousData,
  });

  const DYRecs = useMemo(() => getProductIdsFromDYRes(screenContent), [screenContent]);
  const [dataToDisplay, setDataToDisplay] = useState(() =>
    getCachedProducts(DYRecs?.productRecommendationIds),
  );

  useEffect(() => {
    if (!DYRecs) return undefined;
    let isCurrent = true;
    void loadProducts(DYRecs.productRecommendationIds).then(
      products => isCurrent && setDataToDisplay(products),
    );
    return () => {
      isCurrent = false;
    };
  }, [DYRecs]);

  return { screenContent, DYRecs, dataToDisplay };
}

const FRESH_FOR = 60000;

/** The product page keeps the details under the same key. */
const keyOf = (id: number) => `fetch-product-${id}-details`;

/** The products that are already in the cache, or undefined if there are none. */
function getCachedProducts(ids: number[] = []): ProductDetails[] | undefined {
  const known = ids
    .map(id => queryClient.getQueryData<ProductDetails>([keyOf(id)]))
    .filter(isProductByIdResItem);
  return known.length > 0 ? known : undefined;
}

/** Those of the products that the platform has, in the order of their ids. */
async function loadProducts(ids: number[]): Promise<ProductDetails[]> {
  const answers = await Promise.allSettled(
    ids.map(id =>
      querifyApiCall({ queryKey: keyOf(id), queryFn: () => fetchProductDetails(id), staleTime: FRESH_FOR }),
    ),
  );
  return answers
    .map(answer => (answer.status === 'fulfilled' ? answer.value : undefined))
    .filter(isProductByIdResItem);
}

/** The ids that a tap on a recommended product reports. Undefined unless the campaign has both. */
export function getCampaignIds(screenContent: DYResponse | undefined, productId: number) {
  const choice = screenContent?.choices?.[0];
  const slots = choice?.variations?.[0]?.payload.data.slots;
  const slotId = slots?.find(({ sku }) => sku === String(productId))?.slotId;
  return choice?.decisionId && slotId ? { decisionId: choice.decisionId, slotId } : undefined;
}
