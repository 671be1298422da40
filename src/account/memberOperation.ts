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

/**
 * Creates an operation on the member's data that never throws: its outcome goes into the store. The answer is dropped
 * when another account has signed in meanwhile.
 */
export const createMemberOperation =
  <Result>({ request, send, success, failure }: Steps<Result>): Operation =>
  async (dispatch, getState) => {
    const memberId = getMemberId(getState());
    dispatch(request);
    const outcome = await send().then(success, failure);
    if (getMemberId(getState()) === memberId) dispatch(outcome);
  };
