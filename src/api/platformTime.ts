import type { HttpResponse } from '@/platform/http';

const MINUTE = 60 * 1000;

/** The difference, in ms, between the platform's clock and this device's. */
let lead = 0;

/** Reads the platform's time from the headers of an answer, since a device's clock can be days off. */
export function readPlatformTime({ headers }: HttpResponse): void {
  const time = Date.parse(headers.date ?? '');
  if (!Number.isNaN(time)) lead = time - Date.now();
}

/** Converts a time of the platform to this device's clock. */
export function toPhoneTime(moment: string): string {
  const time = Date.parse(moment);
  return Number.isNaN(time) || Math.abs(lead) < MINUTE ? moment : new Date(time - lead).toISOString();
}
