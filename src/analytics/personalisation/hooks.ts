import { useCallback } from 'react';

import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import { getDYUserId, getDYUserSessionId } from './dyUser';
import type { DYCallKind } from './makeDYAPICall';
import { doMakeDYAPICall } from './operations';
import type { DYRequestParams } from './types';

export const useDYUserId = () => useStoreSelector(state => getDYUserId(state.user));
export const useDYUserSessionId = () => useStoreSelector(state => getDYUserSessionId(state.user));

/** Reports run in the background. Failures are ignored. */
function useReport() {
  const dispatch = useStoreDispatch();
  return useCallback(
    (params: DYRequestParams, kind: DYCallKind) =>
      void dispatch(doMakeDYAPICall(params, kind)).catch(() => undefined),
    [dispatch],
  );
}

export function useReportUserDYPageview() {
  const report = useReport();
  return useCallback(
    (params: DYRequestParams) => report({ ...params, options: { isImplicitPageview: true } }, 'choose'),
    [report],
  );
}

export function useReportUserDYEvent() {
  const report = useReport();
  return useCallback((params: Pick<DYRequestParams, 'events'>) => report(params, 'events'), [report]);
}

export function useReportUserDYEngagement() {
  const report = useReport();
  return useCallback(
    (params: Pick<DYRequestParams, 'engagements'>) => report(params, 'engagement'),
    [report],
  );
}
