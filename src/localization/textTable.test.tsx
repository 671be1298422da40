import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { createTextTable, onlyInChinese, reduceTextObj } from './textTable';

const english = jest.fn(() => ({
  title: 'Title',
  onlyEnglish: 'Only English',
  methods: { card: 'Card', payPal: 'PayPal', saved: 'Saved card' },
  networks: ['one', 'two', 'three'],
  empty: 'Not empty',
  ...onlyInChinese<'extra'>(),
}));
const chinese = jest.fn(() => ({
  title: '标题',
  onlyEnglish: undefined,
  methods: { payPal: '贝宝', card: '卡', saved: undefined },
  networks: ['一', '二'],
  empty: '',
  extra: '更多',
}));

beforeEach(() => jest.clearAllMocks());

test('builds a side when its first text is read, and only once', () => {
  const table = createTextTable(english, chinese);
  expect(english).not.toHaveBeenCalled();

  expect([table.title, table.methods.card, table.extra]).toEqual(['Title', 'Card', undefined]);
  expect(english).toHaveBeenCalledTimes(1);
  expect(chinese).not.toHaveBeenCalled();
});

test('shows English where the Chinese side has a gap, also inside records and lists', () => {
  const table = createTextTable(english, chinese);
  table.setLanguage('zh-TW');
  expect({ ...table }).toEqual({
    title: '标题',
    onlyEnglish: 'Only English',
    methods: { payPal: '贝宝', card: '卡', saved: 'Saved card' },
    networks: ['一', '二', 'three'],
    empty: '',
    extra: '更多',
  });
  // Payment methods are offered in this order.
  expect(Object.keys(table.methods)).toEqual(['payPal', 'card', 'saved']);

  table.setLanguage('en');
  expect(table.title).toBe('Title');
});

test('fills placeholders by name and by position', () => {
  const { formatString } = createTextTable(english, chinese);
  expect(formatString('Shopping Cart ({amount})', { amount: 3 })).toBe('Shopping Cart (3)');
  expect(formatString('{code} APPLIED', { code: undefined })).toBe(' APPLIED');
  expect(formatString('{1} before {0}, {1}', 'a', 0)).toBe('0 before a, 0');
  // A shopper's own words may look like a placeholder.
  expect(formatString('"{term}" has {count}', { term: '{count}', count: 2 })).toBe('"{count}" has 2');
});

test('places elements inside the sentence', async () => {
  const { formatString } = createTextTable(english, chinese);
  const sentence = formatString('Our {0} and {1}.', <Text>terms</Text>, <Text>policy</Text>);
  await render(<Text testID="sentence">{sentence}</Text>);
  expect(screen.getByTestId('sentence')).toHaveTextContent('Our terms and policy.');
});

test('gives every Chinese code its own copy of a record', () => {
  const copies = reduceTextObj({ title: '标题' });
  copies.zh!.title = '';
  expect(Object.keys(copies)).toHaveLength(8);
  expect(copies['zh-TW']).toEqual({ title: '标题' });
});
