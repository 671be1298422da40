import { renderHook, waitFor } from '@testing-library/react-native';

import { AppProviders, openApp } from '@/testing/openApp';

import { GENDER } from '../model/enumerations';
import { doGetProductDetailsSuccess } from '../products/slice';
import { makeDetails } from '../testing/products';
import { useSizeDescriptionWithLocaleContext } from './hooks';

const column = (abbreviation: string, description: string, size: string) => ({
  abbreviation,
  description,
  maps: [{ position: 1, description: size }],
});
const MEN = column('US', 'Fjellmark US Men', '7');
const WOMEN = column('US', 'US Women', '8.5');
const EU = column('EU', 'Europe', '39');

test.each([
  ["a women's shoe", GENDER.WOMEN, [MEN, WOMEN, EU], '8.5 US Womens'],
  ["a women's shoe with men's sizes only", GENDER.WOMEN, [MEN, EU], '39 EU Womens'],
  ["a men's shoe", GENDER.MEN, [MEN, WOMEN, EU], '7 US Mens'],
  ["a child's shoe", GENDER.KIDS, [MEN, WOMEN, EU], '7 US Kids'],
  ['a shoe of an unknown gender', undefined, [MEN, WOMEN, EU], '39 EU'],
])('the size of %s', async (_, gender, maps, label) => {
  const { store } = openApp({ 'GET /commerce/v1/products/17/sizeguides': { body: [{ maps }] } });
  store.dispatch(doGetProductDetailsSuccess({ productId: 17, res: makeDetails({ gender }) }));
  const { result } = await renderHook(
    () =>
      useSizeDescriptionWithLocaleContext({
        productId: 17,
        sizeScaleAbbreviation: 'EU',
        sizeDescription: '39',
      }),
    { wrapper: AppProviders },
  );
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(result.current.sizeDescriptionWithLabelToDisplay).toBe(label);
});

test.each([
  { sizeScaleAbbreviation: '', sizeDescription: 'XL', isLoading: false },
  { sizeScaleAbbreviation: 'US', sizeDescription: '9', isLoading: false },
  { sizeScaleAbbreviation: 'UK', sizeDescription: '8', isLoading: true },
])(
  '"$sizeDescription $sizeScaleAbbreviation" waits for US sizes: $isLoading',
  async ({ isLoading, ...size }) => {
    openApp();
    const { result } = await renderHook(
      () =>
        useSizeDescriptionWithLocaleContext({ ...size, productId: 17, sizeScaleData: { isLoading: true } }),
      { wrapper: AppProviders },
    );
    expect(result.current.isLoading).toBe(isLoading);
  },
);
