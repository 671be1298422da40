import type { Moment } from '@/types/moment';

/**
 * A noted time in ms. One that lies in the future was noted while the phone's clock was ahead. It counts as the oldest,
 * because it would win every comparison otherwise.
 */
export function toPastTime(moment: Moment | number): number {
  const time = new Date(moment).getTime();
  return time > Date.now() ? 0 : time;
}
