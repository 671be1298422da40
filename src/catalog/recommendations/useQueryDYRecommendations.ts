import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useEffect, useMemo, useState } from 'react';

import { fetchDYScreenContent, getProductIdsFromDYRes } from '@/analytics/personalisation/campaigns';
import { getValidUserAndSessionId } from '@/analytics/personalisation/dyUser';
import { doMakeDYAPICall, doSetUserAndSessionIdFromRes } from '@/analytics/personalisation/operations';
import type { DYPageType, DYRequestParams, DYResponse } from '@/analytics/personalisation/types';
import { QUERY_STALE_TIME } from '@/api/queryClient';
import type { Operation } from '@/store/actions';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import { getCachedProducts, loadProducts } from './products';

const NO_DATA = [''];

/** Keeps the ids that came with a campaign, and reports one that has nothing to show. */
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
    // The first answer brings a session, and with it a new key. What is shown stays until that one is answered.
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
