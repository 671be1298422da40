import { StyleSheet } from 'react-native';
import { Colors, createDisabledColors, RegularColors } from './colors';
import { convertHeight, convertWidth } from './dimensions';
import { createHitSlop, createHitSlopSq, getImageSource } from './records';
import { MKTextsAndColors } from './typeScales';
import { getViewStyleFromProps } from './viewStyle';
import type { ViewStyleProps } from './viewStyle';

jest.mock('@/platform/frame', () => ({ frame: { width: 414, height: 896 } }));

const getViewStyle = (props: ViewStyleProps) => StyleSheet.flatten(getViewStyleFromProps(props));

test('every plain colour has a disabled variant, after the regular colours', () => {
  const names = Object.keys(Colors);
  expect(names.slice(0, 30)).toEqual(Object.keys(RegularColors));
  expect(names).toHaveLength(50);
  expect(Colors.disabledHyperlink).toBe('rgba(0, 122, 255, 0.7)');
  expect(names).not.toContain('disabledSharpRed');
  expect(createDisabledColors({ black19s: 'rgb(19, 19, 19)', steel50: 'rgba(1, 1, 1, 0.5)' }, 0.5)).toEqual({
    disabledBlack19s: 'rgba(19, 19, 19, 0.5)',
  });
});

test('design pixels follow the screen and are whole', () => {
  expect([convertWidth(20), convertWidth(16), convertHeight(30)]).toEqual([22, 18, 40]);
});

test.each<[string, ViewStyleProps, object]>([
  ['an all-sides margin replaces the others', { mAllpx: 8, mTpx: 2 }, { margin: 8, opacity: 1 }],
  [
    'a side wins over its axis, also with 0',
    { mVpx: 10, mTpx: 0 },
    { marginTop: 0, marginBottom: 10, opacity: 1 },
  ],
  [
    'an all-sides padding stays beside a side',
    { pAllpx: 10, pTpx: 4 },
    { padding: 10, paddingTop: 4, opacity: 1 },
  ],
  [
    'a disabled element fades, and so does its background',
    { disabled: true, backgroundColor: 'black19s' },
    { opacity: 0.7, backgroundColor: 'rgba(19, 19, 19, 0.7)' },
  ],
  [
    'a loading one keeps its opacity',
    { loading: true, backgroundColor: 'red' },
    { opacity: 1, backgroundColor: 'rgba(164, 29, 35, 0.7)' },
  ],
  [
    'overrideOpacity keeps the regular look',
    { disabled: true, overrideOpacity: true, backgroundColor: 'red' },
    { opacity: 1, backgroundColor: 'rgb(164, 29, 35)' },
  ],
  [
    'a colour without a disabled variant stays as it is',
    { disabled: true, backgroundColor: 'black50' },
    { opacity: 0.7, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  ],
  [
    'a colour value passes through',
    { backgroundColor: '#A7A7AA' },
    { opacity: 1, backgroundColor: '#A7A7AA' },
  ],
  [
    'the style wins over the shorthands, the page padding over the style',
    { flex: 1, mTpx: 1, style: { flex: 2, marginTop: 3, paddingHorizontal: 4 }, useDefaultPadX: true },
    { flex: 2, marginTop: 3, opacity: 1, paddingHorizontal: 22 },
  ],
])('%s', (_, props, expected) => {
  expect(getViewStyle(props)).toEqual(expected);
});

test('equal properties give the identical style, so that nothing is drawn again for them', () => {
  expect(getViewStyleFromProps({ mTpx: 4, flex: 1 })[0]).toBe(getViewStyleFromProps({ mTpx: 4, flex: 2 })[0]);
  const text = { size: 2, hOrP: 'p', color: 'red' } as const;
  expect(MKTextsAndColors.getTextStyleFromProps({ ...text })).toBe(
    MKTextsAndColors.getTextStyleFromProps(text),
  );
  expect(createHitSlopSq(15)).toBe(createHitSlop(15, 15, 15, 15));
  expect(getImageSource('https://shop/shoe.png')).toBe(getImageSource('https://shop/shoe.png'));
  expect(getImageSource(undefined)).toEqual({ uri: '' });
});

test.each([
  [{ bold: true, semiBold: true }, 'bold'],
  [{ semiBold: true }, '700'],
  [{ fontWeight: '300' }, '300'],
  [{ fontWeight: 'normal' }, '400'],
  [{ size: 9 }, 'normal'],
] as const)('a text with %j has weight %s', (props, fontWeight) => {
  const style = MKTextsAndColors.getTextStyleFromProps({ size: 2, hOrP: 'p', color: 'red', ...props });
  expect(style.fontWeight).toBe(fontWeight);
});

test.each([
  [{ color: 'steel50', disabled: true }, 'No color found in Colors for disabledSteel50)'],
  [{ color: '#A7A7AA' }, 'No color in your Colors obj named: #A7A7AA'],
  [{}, 'getColorFromString - color is undefined'],
])('a text with %j fails loudly', (props, message) => {
  expect(() => MKTextsAndColors.getTextStyleFromProps(props as object)).toThrow(message);
});

test('a disabled text fades its colour, and loses a background that has no variant', () => {
  const style = { color: 'gray101s', backgroundColor: 'black50', disabled: true } as const;
  expect(MKTextsAndColors.getTextStyleFromProps(style)).toMatchObject({ color: 'rgba(101, 101, 101, 0.7)' });
  expect(MKTextsAndColors.getTextStyleFromProps(style)).not.toHaveProperty('backgroundColor');
});
