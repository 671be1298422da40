import type { HttpResponse } from '@/platform/http';

const MINUTE = 60 * 1000;

/** How far, in ms, the platform's clock is ahead of this phone's. */
let lead = 0;

/** Phones' clocks can be days off. Every answer tells what time it is. */
export function readPlatformTime({ headers }: HttpResponse): void {
  const time = Date.parse(headers.date ?? '');
  if (!Number.isNaN(time)) lead = time - Date.now();
}

/** When a moment of the platform comes by this phone's clock. */
export function toPhoneTime(moment: string): string {
  const time = Date.parse(moment);
  return Number.isNaN(time) || Math.abs(lead) < MINUTE ? moment : new Date(time - lead).toISOString();
}
