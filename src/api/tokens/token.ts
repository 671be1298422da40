import type { Moment } from '@/types/moment';

/** A bearer token of the platform, with the time at which it arrived. */
export type OVCToken = {
  accessToken: string;
  /** Seconds from the time of receipt. */
  expiresIn: number | string;
  timestamp: Moment;
};

const getExpiry = ({ timestamp, expiresIn }: OVCToken) =>
  new Date(timestamp).getTime() + Number(expiresIn) * 1000;

/** Milliseconds until the token expires, negative when it has. */
export const getMaxAge = (token: OVCToken): number => getExpiry(token) - Date.now();

export const isCacheExpired = (token?: OVCToken): boolean =>
  !token?.timestamp || !Number(token.expiresIn) || getMaxAge(token) < 0;

/** "" for a token without a lifetime. */
export function getExpiryText(token: OVCToken): string {
  const expiry = getExpiry(token);
  return Number.isNaN(expiry) ? '' : new Date(expiry).toISOString();
}
