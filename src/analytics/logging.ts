import {
  cleanupEventNameForFirebase,
  cleanupEventParamForFirebase,
  eventNames,
  eventsWithParams,
} from './eventTables';
import type { EventKey, EventValues, KeyWithParams } from './eventTables';
import { firebaseAnalytics, safelyLogFirebase } from './firebaseAnalytics';
import { platformAnalytics } from './platformAnalytics';
import { getScreenType } from './screenTypes';

export type ScreenChange = {
  currentRoute: string;
  /** "" for the first screen. */
  prevRoute: string;
  currentRouteParams?: object;
};

export const logEvent = (key: EventKey) => firebaseAnalytics.logEvent(eventNames[key]);

export function logEventWithParams<Key extends KeyWithParams>(key: Key, values: EventValues<Key>) {
  const { eventName, params } = eventsWithParams[key];
  const given = values as Record<string, string | number | undefined>;
  const sent = Object.entries(params).map(([param, name]) => [
    name,
    cleanupEventParamForFirebase(given[param]),
  ]);
  return firebaseAnalytics.logEvent(eventName, Object.fromEntries(sent));
}

export const logScreenView = (name: string) =>
  firebaseAnalytics.logScreenView({ screen_class: name, screen_name: name });

export const { logShare } = firebaseAnalytics;
export type ShareParams = Parameters<typeof logShare>[0];

/** The platform's tracking receives a screen view only if it was ready when the screen appeared. */
export function logScreenEvent(
  { currentRoute, prevRoute, currentRouteParams }: ScreenChange,
  isTracked: boolean,
) {
  if (isTracked) platformAnalytics.screen(getScreenType(currentRoute), currentRouteParams);

  const name = cleanupEventNameForFirebase(currentRoute);
  void safelyLogFirebase(() => logScreenView(name), 'setCurrentScreen');
  const page = { currentScreen: currentRoute, previousScreen: prevRoute };
  void safelyLogFirebase(() => logEventWithParams('pageLoaded', page), 'logEventWithParams - pageLoaded');
}
