import { Bugsnag } from '@/analytics/crashReports/Bugsnag';

import { getMaxAge } from './expiry';
import { deleteAllCache } from './tokenStore';
import type { OVCToken } from './types';

let remembered: { token: OVCToken; until: number } | undefined;
let resets = 0;

/** The token that was handed out last, while it lasts. */
export const getRememberedToken = (): OVCToken | undefined =>
  remembered && remembered.until > Date.now() ? remembered.token : undefined;

export const rememberToken = (token: OVCToken): void => {
  remembered = { token, until: Date.now() + getMaxAge(token) };
};

/** Rises with every reset: a token asked for before one belongs to somebody else. */
export const countResets = () => resets;

/** Every change of identity calls this, so that the next request asks for a token of the new one. */
export function resetTokenCache(): void {
  Bugsnag.leaveBreadcrumb('resetTokenCache');
  resets += 1;
  remembered = undefined;
  deleteAllCache();
}
