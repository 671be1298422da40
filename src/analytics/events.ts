import type { EventKey, EventValues, KeyWithParams } from './eventTables';
import type { ScreenChange } from './logging';
import { platformAnalytics } from './platformAnalytics';
import { safelyLogFirebase } from './safelyLogFirebase';

/**
 * The door through which features tell what the shopper does. Nothing here is waited for or can fail. What
 * lies behind it is loaded with the first event: the app starts without it.
 */
const loadLogging = () => import('./logging');

/** Logs an event that needs no details. */
export function logEvent(key: EventKey): void {
  void safelyLogFirebase(async () => (await loadLogging()).logEvent(key), `logEvent: ${key}`);
}

/** Logs an event with the values of its parameters; a flag goes as "true" or "false", a list as text. */
export function logEventWithParams<Key extends KeyWithParams>(key: Key, values: EventValues<Key>): void {
  void safelyLogFirebase(
    async () => (await loadLogging()).logEventWithParams(key, values),
    `logEventWithParams - ${key}`,
  );
}

/** Logs that another route has come into focus. */
export function logScreenEvent(change: ScreenChange): void {
  const isTracked = platformAnalytics.isReady;
  void safelyLogFirebase(
    async () => (await loadLogging()).logScreenEvent(change, isTracked),
    'logScreenEvent',
  );
}

/** Logs the showing of something that is no route of its own. */
export function logCustomScreenEvent(name: string): void {
  void safelyLogFirebase(async () => (await loadLogging()).logScreenView(name), 'logCustomScreenEvent');
}

/** Logs a product that the shopper has shared, and by what means. */
export function logShare(params: { method: string; item_id: string; content_type: string }): void {
  void safelyLogFirebase(async () => (await loadLogging()).logShare(params), 'logShare');
}
