import type * as TextIndex from '.';
import type * as TextTables from '../textTable';

type Side = jest.Mock<object, []>;
const mockSides = new Map<unknown, { english: Side; chinese: Side }>();

jest.mock('../textTable', () => {
  const actual = jest.requireActual<typeof TextTables>('../textTable');
  return {
    ...actual,
    createTextTable: (english: () => object, chinese: () => object) => {
      const sides = { english: jest.fn(english), chinese: jest.fn(chinese) };
      const table = actual.createTextTable(sides.english, sides.chinese);
      mockSides.set(table, sides);
      return table;
    },
  };
});

const loadIndex = () => jest.requireActual<typeof TextIndex>('.');

/** Every text of a side under its path, such as "labels.email". */
function flatten(value: unknown, path: string): [string, unknown][] {
  if (typeof value !== 'object' || value === null) return value === undefined ? [] : [[path, value]];
  return Object.entries(value).flatMap(([key, entry]) => flatten(entry, `${path}.${key}`));
}

function bothSides() {
  const tables = Object.entries(loadIndex()).filter(([, member]) => mockSides.has(member));
  const side = (name: 'english' | 'chinese') =>
    new Map(tables.flatMap(([key, table]) => flatten(mockSides.get(table)![name](), key)));
  return { english: side('english'), chinese: side('chinese') };
}

test('a screen pays only for the tables that it reads', () => {
  jest.isolateModules(() => jest.requireActual('./buttonTexts'));
  expect(mockSides.size).toBe(1);

  const { buttonTexts, commonTexts } = loadIndex();
  const built = () => [...mockSides.values()].filter(({ english }) => english.mock.calls.length > 0);
  expect(built()).toEqual([]);
  expect([buttonTexts.cancel, commonTexts.cancel]).toEqual(['Cancel', 'CANCEL']);
  expect(built()).toEqual([mockSides.get(buttonTexts), mockSides.get(commonTexts)]);
});

test('both languages have the same texts but for the known gaps', () => {
  const { english, chinese } = bothSides();
  expect([...english.keys()].filter(path => !chinese.has(path)).sort()).toEqual([
    'accountScreenHeadingTexts.loyaltyProgram',
    'accountScreenRowTexts.loyaltyProgram',
    'cartTexts.promoCodeAndOrbiskPoints',
    'cartTexts.promoCodeError',
    'commonTexts.supportedNetworks.3',
    'reviewOrderTexts.allPaymentOptions.CreditCardEnding',
    'reviewOrderTexts.androidPaymentOptions.CreditCardEnding',
    'reviewOrderTexts.iosPaymentOptions.CreditCardEnding',
  ]);
  expect([...chinese.keys()].filter(path => !english.has(path)).sort()).toEqual([
    'reviewOrderTexts.estimatedShippingFee',
    'shopPDPTexts.invalidPDPItem.promoText',
    'wishlistTexts.favoriteItems',
  ]);
});

test('both languages name the same placeholders', () => {
  const { english, chinese } = bothSides();
  const placeholders = (text: unknown) => (String(text).match(/\{\w+\}/g) ?? []).sort();
  for (const [path, text] of chinese) {
    if (!english.has(path)) continue;
    expect([path, placeholders(text)]).toEqual([path, placeholders(english.get(path))]);
  }
});

test.each(['en', 'zh'] as const)('texts by which the app finds its way are distinct (%s)', language => {
  const { accountScreenRowTexts, commonTexts, searchBannerTexts } = loadIndex();
  for (const table of [accountScreenRowTexts, commonTexts, searchBannerTexts]) table.setLanguage(language);

  const texts = flatten({ ...accountScreenRowTexts }, '');
  const labels = texts.filter(([path]) => !/(url|iconKey|name)$/.test(path)).map(([, label]) => label);
  expect(labels).toEqual([...new Set(labels)]);
  expect(new Set([commonTexts.cart, commonTexts.shop, commonTexts.account]).size).toBe(3);
  // A banner searches for its label less the first word.
  const { nike, jordan, adidas } = searchBannerTexts;
  expect([nike, jordan, adidas].map(label => label.split(' ')[1])).toEqual(['Nike', 'Jordan', 'Adidas']);
});
