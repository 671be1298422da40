import { findTyped, simplify } from './findTyped';

const STATES = ['Kansas', 'Nebraska', 'Nevada', 'New Jersey', 'New York', 'Virginia', 'West Virginia'];
const DAYS = Array.from({ length: 31 }, (_, index) => String(index + 1));
const PROVINCES = ['河北', '河南', '广东', '广西'];

const MONTHS = ['January', 'March', 'October'];
const KEYS: Record<string, string> = {
  Nebraska: 'NE',
  'New York': 'NY',
  January: '1',
  March: '3',
  October: '10',
};

test.each([
  ['a name with a space', STATES, 'new york', 'New York'],
  ['the beginning of a name', STATES, 'New', 'New Jersey'],
  ['what stands only within a name', STATES, 'virginia', 'Virginia'],
  ['a character again', STATES, 'nn', 'Nevada'],
  ['a character more often than there are names', STATES, 'nnnnn', 'Nebraska'],
  ['a number that others begin with', DAYS, '3', '3'],
  ['a number with the same digit twice', DAYS, '11', '11'],
  ['a digit again that no number has twice', DAYS, '33', '30'],
  ['a day with what parts it from the year', DAYS, '4/', '4'],
  ['a Chinese name', PROVINCES, '广西', '广西'],
  ['a Chinese character again', PROVINCES, '河河', '河南'],
  ['the code of a state', STATES, 'ny', 'New York'],
  ['the number of a month', MONTHS, '3', 'March'],
  ['a number with a zero before it', MONTHS, '03', 'March'],
  ['a number with a zero after it', MONTHS, '10', 'October'],
  ['the code of a state with dots', STATES, 'N.Y.', 'New York'],
  ['a typing error', STATES, 'new yrok', 'New York'],
  ['a typing error in the first two characters', STATES, 'nwe york', undefined],
])('%s', (_, labels, typed, expected) => {
  const items = labels.map(label => ({ label, key: KEYS[label] ?? label }));
  expect(items[findTyped(items, simplify(typed))]?.label).toBe(expected);
});
