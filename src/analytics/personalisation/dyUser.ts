import { text } from '@/api/shapes';
import { createAction, createReducer, on } from '@/store/slice';
import { stored, transient } from '@/store/stored';
import type { Moment } from '@/types/moment';

/** `activeFrom` is when the app first received the value. */
type DYSession = { value: string; activeFrom: Moment };

/** Who the shopper is to the personalisation service. */
type DYUserState = { userId: string | null; sessionId: DYSession | null };

declare module '@/session/userState' {
  interface UserState {
    dyUser: DYUserState;
  }
}

type User = { dyUser: DYUserState };

export const doSetDYUserId = createAction<string>('USER/SET_DY_USER_ID');
export const doSetDYSessionId = createAction<DYSession>('USER/SET_DY_SESSION_ID');

const INITIAL_STATE: DYUserState = { userId: null, sessionId: null };

/** Logins and logouts don't change these ids, because the service distinguishes shoppers itself. */
export const dyUserReducer = createReducer(INITIAL_STATE, [
  on(doSetDYUserId, (dyUser, userId) => ({ ...dyUser, userId })),
  on(doSetDYSessionId, (dyUser, sessionId) => ({ ...dyUser, sessionId })),
]);

/** The session is not restored: every run of the app is a new one. */
export const transformDYUser = stored(INITIAL_STATE, { userId: text, sessionId: transient });

export const getDYUser = (user: User) => user.dyUser;
export const getDYUserId = (user: User) => user.dyUser.userId;
export const getDYUserSessionId = (user: User) => user.dyUser.sessionId;

const LONGEST_SESSION = 30 * 60 * 1000;

export const getValidDYSession = (session: DYSession): DYSession | null =>
  Date.now() - new Date(session.activeFrom).getTime() < LONGEST_SESSION ? session : null;

/** The ids to send. What is not known is left out. */
export function getValidUserAndSessionId(user: User): { userId?: string; sessionId?: string } {
  const { userId, sessionId } = getDYUser(user);
  const session = sessionId && getValidDYSession(sessionId);
  return { ...(userId && { userId }), ...(session && { sessionId: session.value }) };
}
