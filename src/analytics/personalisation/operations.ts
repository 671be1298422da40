import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { createOutbox } from '@/platform/outbox';
import type { Operation } from '@/store/actions';

import { doSetDYSessionId, doSetDYUserId, getDYUser, getValidUserAndSessionId } from './dyUser';
import { makeDYAPICall } from './makeDYAPICall';
import type { DYCallKind } from './makeDYAPICall';
import type { DYRequestParams, DYResponse } from './types';

/** Keeps the ids that the service hands out. A session lasts from its first receipt, whatever comes after. */
export const doSetUserAndSessionIdFromRes =
  (response?: DYResponse): Operation =>
  async (dispatch, getState) => {
    const findCookie = (name: string) => response?.cookies?.find(cookie => cookie.name === name)?.value;
    const { userId, sessionId } = getDYUser(getState().user);

    const newUserId = findCookie('_dyid_server');
    if (newUserId && newUserId !== userId) dispatch(doSetDYUserId(newUserId));

    const newSession = findCookie('_dyjsession');
    if (newSession && newSession !== sessionId?.value) {
      dispatch(doSetDYSessionId({ value: newSession, activeFrom: new Date().toISOString() }));
    }
  };

const enqueue = createOutbox();

/** Reports to the personalisation service, in the name of the current shopper. Events need a session. */
export const doMakeDYAPICall =
  (params: DYRequestParams, kind: DYCallKind): Operation =>
  async (dispatch, getState) => {
    const { userId, sessionId } = getValidUserAndSessionId(getState().user);
    if (kind === 'events' && !sessionId) return;
    if (!getIsFeatureFlagEnabled('enableDynamicYield')) return;
    const response = await enqueue(() => makeDYAPICall({ ...params, userId, sessionId }, kind));
    await dispatch(doSetUserAndSessionIdFromRes(response));
  };
