import { waitFor } from '@testing-library/react-native';

import { crashReporter } from '@/testing/platform/crashReporter';
import { loggedCalls } from '@/testing/platform/analytics';

import { logCustomScreenEvent, logEvent, logEventWithParams, logScreenEvent, logShare } from './events';
import { cleanupEventNameForFirebase, eventNames, eventsWithParams } from './eventTables';
import type { EventKey, KeyWithParams } from './eventTables';

const { logEvent: sent } = loggedCalls;

/** Logging goes on in the background: waits until so many events have left. */
async function takeSent(count = 1) {
  await waitFor(() => expect(sent).toHaveBeenCalledTimes(count));
  return sent.mock.calls;
}

beforeEach(() => {
  sent.mockClear();
  crashReporter.notify.mockClear();
});

test('an event without details leaves under its name alone', async () => {
  logEvent('loyaltyNewsletterPrivacy');
  expect(await takeSent()).toEqual([['Loyalty_Newsletter_PrivacyPolicy', undefined]]);
});

test('the details of an event leave cleaned, in their order, and none but the declared ones', async () => {
  const values = { searchTerm: '红色', currentScreen: 'Search Results "A"', password: 'hunter2' };
  logEventWithParams('suggestedSearchTap', values);
  logEventWithParams('selectSize', { number: 3, price: '$1,234.50', size: 'x'.repeat(40), in_stock: '3' });

  const [[, search], [, size]] = (await takeSent(2)) as [[string, object], [string, object]];
  expect(Object.entries(search)).toEqual([
    ['Current_Screen', 'Search_Results_A'],
    ['Search_Title', ''],
    ['Search_Term', ''],
  ]);
  expect(size).toEqual({
    Number: 3,
    Price: '123450',
    Strikethrough_Price: '',
    Size: 'x'.repeat(32),
    In_Stock: '3',
  });
});

test('every name in the tables is one that the service takes', () => {
  const withParams = Object.values(eventsWithParams).flatMap(event => [
    event.eventName,
    ...Object.values(event.params),
  ]);
  for (const name of [...Object.values(eventNames), ...withParams])
    expect(name).toMatch(/^[a-z][a-z0-9_]{0,31}$/i);
  expect(eventsWithParams.saveSearchSeeAllResultsTap.eventName).toBe('Save_Search_See_All_Results_Tap');
  expect(cleanupEventNameForFirebase('Été\t5 €')).toBe('t_5_');
});

test('a screen is a view and a loaded page', async () => {
  logScreenEvent({ currentRoute: 'HomeScreen', prevRoute: '', currentRouteParams: {} });
  expect(await takeSent(2)).toEqual([
    ['screen_view', { screen_class: 'HomeScreen', screen_name: 'HomeScreen' }],
    ['Page_Loaded', { Current_Screen: 'HomeScreen', Previous_Screen: '' }],
  ]);
});

test('the service’s own events leave as they are', async () => {
  logCustomScreenEvent('Loyalty: Welcome');
  logShare({ method: 'com.apple.Mail', item_id: '42', content_type: 'New Balance' });
  expect(await takeSent(2)).toEqual([
    ['screen_view', { screen_class: 'Loyalty: Welcome', screen_name: 'Loyalty: Welcome' }],
    ['share', { method: 'com.apple.Mail', item_id: '42', content_type: 'New Balance' }],
  ]);
});

test('a service that fails makes one crash report and nothing else', async () => {
  sent.mockRejectedValueOnce(new Error('No service'));
  logEvent('appFocused');
  await waitFor(() => expect(crashReporter.notify).toHaveBeenCalledTimes(1));
  expect(crashReporter.notify.mock.lastCall[0].section.customMessage).toBe('logEvent: appFocused');
});

test('a wrong name or parameter does not compile', () => {
  // @ts-expect-error -- not a key of the table
  const wrongKey: EventKey = 'appFocussed';
  // @ts-expect-error -- belongs to the other table
  const wrongTable: KeyWithParams = 'appFocused';
  // @ts-expect-error -- the event has no such parameter
  const wrongParam: Parameters<typeof logEventWithParams<'shopCategoryTap'>>[1] = { name: 'Shoes' };
  expect([wrongKey, wrongTable, wrongParam]).toHaveLength(3);
});
