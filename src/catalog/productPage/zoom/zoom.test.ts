/*
 * Checks the zoom arithmetic with plain numbers, without gestures or rendering; positions count
 * from the middle of a 300 by 200 area.
 */
import { isAtRest, keepInside, RESTING_VIEW, zoomAt } from './zoom';

const area = { width: 300, height: 200 };
const frame = { area, picture: area };

test('what lies under the fingers stays there', () => {
  // Doubling moves the picture to 60 - 60 × 2 = -60 and -40 + 40 × 2 = 40.
  const finger = { x: 60, y: -40 };
  const view = zoomAt(RESTING_VIEW, 2, finger, frame);
  expect(view).toEqual({ scale: 2, x: -60, y: 40 });
  expect(zoomAt(view, 0.5, finger, frame)).toEqual(RESTING_VIEW);
});

test('the picture fills its area at any zoom', () => {
  // Tenfold is cut to 4, where (1200 - 300) / 2 = 450 is the furthest move.
  expect(zoomAt(RESTING_VIEW, 10, { x: 150, y: 0 }, frame)).toEqual({ scale: 4, x: -450, y: 0 });
  expect(keepInside({ scale: 2, x: 900, y: -900 }, frame)).toEqual({ scale: 2, x: 150, y: -100 });
  expect(zoomAt({ scale: 2, x: 150, y: 100 }, 0.1, { x: 0, y: 0 }, frame)).toEqual(RESTING_VIEW);
});

test('a picture that is lower than its area stays in the middle until it outgrows that', () => {
  const low = { area, picture: { width: 300, height: 80 } };
  expect(keepInside({ scale: 2, x: 90, y: 90 }, low)).toEqual({ scale: 2, x: 90, y: 0 });
  // Now 240 high, it has (240 - 200) / 2 = 20 to spare; at scale 2 it had none.
  expect(keepInside({ scale: 3, x: 90, y: 90 }, low)).toEqual({ scale: 3, x: 90, y: 20 });
});

test('a slip of the fingers is no zoom', () => {
  expect([1, 1.04, 1.2].map(scale => isAtRest({ ...RESTING_VIEW, scale }))).toEqual([true, true, false]);
});
