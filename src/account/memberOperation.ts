import { getRegisteredProfile } from '@/session/slices/profile';
import type { Action, Operation } from '@/store/actions';
import type { RootState } from '@/store/rootState';

const getMemberId = ({ user }: RootState) => getRegisteredProfile(user)?.id;

type Steps<Result> = {
  request: Action;
  send: () => Promise<Result>;
  success: (result: Result) => Action;
  failure: (error: unknown) => Action;
};

/** Never fails: the state in the store tells how it went. What another account has asked for is dropped. */
export const createMemberOperation =
  <Result>({ request, send, success, failure }: Steps<Result>): Operation =>
  async (dispatch, getState) => {
    const memberId = getMemberId(getState());
    dispatch(request);
    const outcome = await send().then(success, failure);
    if (getMemberId(getState()) === memberId) dispatch(outcome);
  };
