import type { Moment } from '@/types/moment';

/** A bearer token of the platform: its answer, with the time of receipt. */
export type OVCToken = {
  accessToken: string;
  /** Seconds from the time of receipt. */
  expiresIn: number | string;
  timestamp: Moment;
};

export type TokenCacheKind = 'REGISTERED' | 'GUEST' | 'BASE';
