import { constants } from '@/api/constants';
import { createOVCInstance } from '@/api/createOVCInstance';
import { querifyApiCall } from '@/api/queryClient';
import { getLocalizationHeaders } from '@/localization/locale';
import { getBagId } from '@/session/profile/selectors';
import type { Operation } from '@/store/actions';

import { FETCH_BAG_DETAILS_FAILURE, FETCH_BAG_DETAILS_REQUEST, FETCH_BAG_DETAILS_SUCCESS } from './reducer';
import type { BagData } from './reducer';

async function fetchBagDetails(bagId: string) {
  const client = createOVCInstance({ functionName: 'fetchBagDetails' });
  const { data } = await client.get<BagData>(constants.url_paths.bags.fetchBagDetails(bagId), {
    params: { hydrate: true },
    headers: { ...constants.headers.json, ...getLocalizationHeaders() },
  });
  return data;
}

/** Never fails to its caller: the slice tells how it went. */
export const doFetchBagDetails = (): Operation => async (dispatch, getState) => {
  dispatch({ type: FETCH_BAG_DETAILS_REQUEST });
  try {
    const bagId = getBagId(getState().user);
    const res = await querifyApiCall({
      queryKey: ['fetch-bag', bagId],
      queryFn: () => fetchBagDetails(bagId),
    });
    dispatch({ type: FETCH_BAG_DETAILS_SUCCESS, payload: { res } });
  } catch (error) {
    dispatch({ type: FETCH_BAG_DETAILS_FAILURE, error });
  }
};
