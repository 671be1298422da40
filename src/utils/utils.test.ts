import { appJustCameIntoFocus, appJustForegrounded, appJustLeftFocus } from './appFocus';
import { isAbsoluteUrl } from './isAbsoluteUrl';
import { getAllMapValsAreTrue, reverseMap, sortObjAndJoin } from './objects';

test('a look at the app switcher takes the focus away, not the foreground', () => {
  expect(appJustLeftFocus('foreground', 'inactive')).toBe(true);
  expect(appJustCameIntoFocus('inactive', 'foreground')).toBe(true);
  expect(appJustForegrounded('inactive', 'foreground')).toBe(false);
});

test.each([
  ['HTTPS://shop.example', true],
  ['/legal', false],
  ['mailto:a@b.example', false],
])('%s is an absolute address: %p', (text, isAbsolute) => {
  expect(isAbsoluteUrl(text)).toBe(isAbsolute);
});

test('an empty map is not all true', () => {
  expect(getAllMapValsAreTrue(new Map())).toBe(false);
  expect(getAllMapValsAreTrue(new Map([['a', true]]))).toBe(true);
  expect(
    getAllMapValsAreTrue(
      new Map([
        ['a', true],
        ['b', false],
      ]),
    ),
  ).toBe(false);
});

test('elements keep their places when a list is walked backwards', () => {
  expect(reverseMap(['a', 'b', 'c'], (letter, index) => letter + index)).toEqual(['c2', 'b1', 'a0']);
  expect(sortObjAndJoin({ b: 'Y', a: 'X' })).toBe('x-y');
});
