import { makeCountdownAnnouncementLabel } from './useCountdown';

const NOW = new Date(2030, 0, 10, 12, 0, 0);

test.each([
  ['before the start', new Date(2030, 0, 11), new Date(2030, 0, 12), 'Sale'],
  ['at the start', NOW, new Date(2030, 0, 12, 15, 4, 5), 'Sale 02:03:04:05'],
  ['over a month before the end', new Date(2029, 0, 1), new Date(2030, 1, 12, 12), 'Sale 01:02:00:00:00'],
  ['shortly before the end', new Date(2029, 0, 1), new Date(2030, 0, 10, 12, 0, 45), 'Sale 00:00:00:45'],
])('%s', (_, start, end, label) => {
  jest.useFakeTimers({ now: NOW });
  expect(makeCountdownAnnouncementLabel({ text: 'Sale', start, end })).toBe(label);
  jest.useRealTimers();
});
