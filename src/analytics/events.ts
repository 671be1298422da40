import type { EventKey, EventValues, KeyWithParams } from './eventTables';
import { safelyLogFirebase } from './firebaseAnalytics';
import type * as Logging from './logging';
import { platformAnalytics } from './platformAnalytics';

let logging: typeof Logging | undefined;

/**
 * The functions by which features log events. They return at once and never throw. The analytics code is loaded with
 * the first event, so that it doesn't delay the start. Events keep their order.
 */
function log(tell: (loaded: typeof Logging) => unknown, customMessage: string): void {
  const tellWhenLoaded = async () => tell((logging = await import('./logging')));
  void safelyLogFirebase(() => (logging ? tell(logging) : tellWhenLoaded()), customMessage);
}

/** Logs an event that needs no details. */
export const logEvent = (key: EventKey): void => log(({ logEvent }) => logEvent(key), `logEvent: ${key}`);

/** Logs an event with the values of its parameters; a flag goes as "true" or "false", a list as text. */
export const logEventWithParams = <Key extends KeyWithParams>(key: Key, values: EventValues<Key>): void =>
  log(({ logEventWithParams }) => logEventWithParams(key, values), `logEventWithParams - ${key}`);

/** Logs that another route has come into focus. */
export function logScreenEvent(change: Logging.ScreenChange): void {
  const isTracked = platformAnalytics.isReady;
  log(({ logScreenEvent }) => logScreenEvent(change, isTracked), 'logScreenEvent');
}

/** Logs the showing of something that is no route of its own. */
export const logCustomScreenEvent = (name: string): void =>
  log(({ logScreenView }) => logScreenView(name), 'logCustomScreenEvent');

/** Logs a product that the shopper has shared, and by what means. */
export const logShare = (params: Logging.ShareParams): void =>
  log(({ logShare }) => logShare(params), 'logShare');
