/*
 * Checks that a charge counts as under way only while its deadline lies ahead by at most two
 * minutes.
 */
import { isUnderWay } from './keptPayments';
import type { KeptPayment } from './keptPayments';

test.each([
  ['this minute', 60000, true],
  ['an hour ago, while the clock was ahead', 60 * 60000, false],
  ['long ago', -60000, false],
])('whether a charge of %s is under way', (_, timeLeft, expected) => {
  expect(isUnderWay({ unansweredUntil: Date.now() + timeLeft } as KeptPayment)).toBe(expected);
});
