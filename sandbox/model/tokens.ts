import { randomBytes } from 'node:crypto';

import type { Caller } from '../router.ts';
import type { SandboxContext } from '../types.ts';
import { findLivingGuest, findMember } from './shoppers.ts';
import { readSettings } from './settings.ts';

interface IssuedToken {
  caller: Caller;
  expiresAt: number;
}

const tokens = ({ store }: SandboxContext) => store.collection<IssuedToken>('tokens');

export const issueToken = (
  context: SandboxContext,
  caller: Caller,
): { accessToken: string; expiresIn: number } => {
  const { tokenSeconds } = readSettings(context);
  const accessToken = randomBytes(24).toString('base64url');
  tokens(context).put(accessToken, { caller, expiresAt: context.now().getTime() + tokenSeconds * 1000 });
  return { accessToken, expiresIn: tokenSeconds };
};

/** Whom an "Authorization" header names; nobody when the token is missing, forged, expired or orphaned. */
export const callerOf = (context: SandboxContext, authorization: string | undefined): Caller | undefined => {
  const accessToken = /^Bearer (\S+)$/i.exec(authorization ?? '')?.[1];
  const token = accessToken && tokens(context).get(accessToken);
  if (!token || token.expiresAt <= context.now().getTime()) return undefined;
  const { caller } = token;
  if (caller.kind === 'guest' && !findLivingGuest(context, caller.userId)) return undefined;
  if (caller.kind === 'member' && !findMember(context, caller.userId)) return undefined;
  return caller;
};

export const dropExpiredTokens = (context: SandboxContext): void => {
  const now = context.now().getTime();
  tokens(context).deleteWhere(token => token.expiresAt <= now);
};
