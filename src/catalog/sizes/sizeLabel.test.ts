import type { SizeGuide } from '../requests/products';
import { findPlatformCode, makeSizeLabel, needsSizeGuide } from './sizeLabel';

const column = (abbreviation: string, description: string, ...sizes: string[]) => ({
  abbreviation,
  description,
  maps: sizes.map((size, index) => ({ position: index + 1, description: size })),
});
const sizeGuide: SizeGuide = {
  brand: { name: 'Fjellmark' },
  maps: [
    column('US', 'Fjellmark US Men', '8', '8.5', '9'),
    column('US', 'US Women', '9.5', '10', '10.5'),
    column('EU', 'Europe', '41', '42', '43'),
    column('UK', 'UK', '7', '7.5', '9'),
  ],
};
const mens = { genderSuffix: ' Mens' };

test.each([
  ['in its own scale', { sizeDescription: '42', scaleAbbreviation: 'EU', ...mens }, '42 EU Mens'],
  [
    'of a product that is not known yet',
    { sizeDescription: '42', scaleAbbreviation: 'EU', genderSuffix: ' ' },
    '42 EU ',
  ],
  ['without a scale', { sizeDescription: 'XL', scaleAbbreviation: '', ...mens }, 'XL'],
  [
    'with a code',
    { sizeDescription: '42', scaleAbbreviation: 'EU', platformCode: '9.5', genderSuffix: '' },
    '9.5 US',
  ],
  ['converted', { sizeDescription: '42', scaleAbbreviation: 'EU', sizeGuide, ...mens }, '8.5 US Mens'],
  [
    'that the guide lacks',
    { sizeDescription: '50', scaleAbbreviation: 'EU', sizeGuide, ...mens },
    '50 EU Mens',
  ],
  [
    'that is the same in both',
    { sizeDescription: '9', scaleAbbreviation: 'UK', sizeGuide, ...mens },
    '9 UK Mens',
  ],
  [
    'of a scale that the guide lacks',
    { sizeDescription: '9', scaleAbbreviation: 'JP', sizeGuide, ...mens },
    '9 JP Mens',
  ],
])('a size %s', (_, parts, label) => {
  expect(makeSizeLabel(parts).sizeDescriptionWithLabelToDisplay).toBe(label);
});

test('the size guide is asked for only when it can help', () => {
  expect([undefined, 'EU', 'US', ''].map(scale => needsSizeGuide(scale, undefined))).toEqual([
    true,
    true,
    false,
    false,
  ]);
  expect(needsSizeGuide('EU', '9')).toBe(false);
});

test('the platform knows a size by its position', () => {
  const data = [{ scales: [{ sizes: [{ position: 24, code: '4.5' }] }] }];
  expect(findPlatformCode({ isLoading: false, data }, '24')).toBe('4.5');
  expect(findPlatformCode({ isLoading: false, data }, '25')).toBeUndefined();
  expect(findPlatformCode({ isLoading: false, data: [] }, '24')).toBeUndefined();
});
