import { fireEvent, screen } from '@testing-library/react-native';

import { openApp } from '@/testing/openApp';
import { press, renderScreens } from '@/testing/renderScreens';

import { GENDER } from '../model/enumerations';
import { doGetProductDetailsSuccess } from '../products/slice';
import { makeDetails } from '../testing/products';
import { SizeGuideScreen } from './SizeGuideScreen';

const column = (description: string, ...sizes: string[]) => ({
  description,
  maps: sizes.map((size, index) => ({ position: index + 1, description: size })),
});
const guide = {
  brand: { name: 'Jordan' },
  maps: [column('US Men', '8', '9'), column('US Women', '9.5'), column('UK', '7', '8')],
};

const open = async (body: unknown) => {
  openApp({ 'GET /commerce/v1/products/17/sizeguides': { body } });
  await renderScreens({ SizeGuideScreen }, { productId: 17 });
};

test('shows the sizes in two scales, of which the second can be changed', async () => {
  await open([guide]);
  expect(await screen.findByTestId('arrowDropdown')).toBeOnTheScreen();
  await press('US WOMEN');
  expect(screen.getByText('9.5')).toBeOnTheScreen();
  expect(screen.getByText('-')).toBeOnTheScreen();

  await fireEvent.press(screen.getByText('UK'));
  await fireEvent.scroll(screen.getByText('UK'), { nativeEvent: { contentOffset: { y: 40 } } });
  await press('Done');
  expect(await screen.findByText('7')).toBeOnTheScreen();
  expect(screen.queryByText('-')).toBeNull();
});

test("begins with women's sizes for a women's shoe, and shows them once", async () => {
  const { store } = openApp({ 'GET /commerce/v1/products/17/sizeguides': { body: [guide] } });
  const res = makeDetails({ gender: GENDER.WOMEN });
  store.dispatch(doGetProductDetailsSuccess({ productId: 17, res }));
  await renderScreens({ SizeGuideScreen }, { productId: 17 });
  const titles = await screen.findAllByText(/^(US|UK)/);
  expect(titles.map(({ children }) => children[0])).toEqual(['US WOMEN', 'UK']);
});

test('offers no choice where there is one scale only', async () => {
  await open([{ ...guide, maps: [column('US Men', '8'), column('UK', '7')] }]);
  expect(await screen.findByText('UK')).toBeOnTheScreen();
  expect(screen.queryByTestId('arrowDropdown')).toBeNull();
});

test('shows a single scale alone', async () => {
  await open([{ ...guide, maps: [column('US Men', '8')] }]);
  expect(await screen.findByText('8')).toBeOnTheScreen();
  expect(screen.queryByText('-')).toBeNull();
});

test.each([
  ['has no guide', []],
  ['has one that can not be had', { status: 'Error' }],
])('says so when the product %s', async (_, body) => {
  await open(body);
  expect(await screen.findByText('No Sizes Available')).toBeOnTheScreen();
});
