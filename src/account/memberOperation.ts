import { rememberMember } from '@/session/signedInMember';
import type { Action, Operation } from '@/store/actions';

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
  async dispatch => {
    const isSameMember = rememberMember();
    dispatch(request);
    const outcome = await send().then(success, failure);
    if (isSameMember()) dispatch(outcome);
  };
