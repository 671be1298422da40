import { act, fireEvent, screen } from '@testing-library/react-native';

import { queryClient } from '@/api/queryClient';
import { doGetCategoriesRequest, doGetCategoriesSuccess } from '@/catalog/categories/slice';
import { openApp } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';
import { findOpenScreen, renderScreens } from '@/testing/renderScreens';

import { custom, list, page, reference, set, value } from '../testing/content';
import { ShopSubcategoryScreen } from './ShopSubcategoryScreen';
import { ShopTabs } from './ShopTabs';

const CONTENT = 'GET /content/v1/search/contents';

const category = (id: number, name: string, parentId?: number) => ({
  id,
  name,
  parentId,
  gender: 0,
  uuid: `u${id}`,
});

async function open(answers: Answers) {
  const { store } = openApp(answers);
  store.dispatch(
    doGetCategoriesSuccess([
      category(1, 'Shoes'),
      category(30, 'Boots', 1),
      category(7, 'Runners', 1),
      category(71, 'Trail', 7),
      category(2, 'Bags'),
    ] as never),
  );
  await renderScreens({ ShopTabs });
}

const row = (name: string, fields: object) => custom('row', fields, { name });
const tab = (type: string, label: string, fields: object) =>
  custom(type, { routeName: value('Same'), tabLabel: value(label), ...fields });

const CONTENT_OF_ALL_KINDS = page(
  tab('mobileShopTabColumnListLayout', 'Tiles', {
    mobileShopTabColumnLayoutSection: list(
      custom('section', {
        tabLabel: value('Looks'),
        mobileShopTiles: list(
          custom('tile', {
            title: value('Court'),
            setOrCategoryOrCuratedSelection: custom('x', { curatedSelection: reference('slug', 'court') }),
          }),
          custom('tile', { title: value('Nowhere') }),
        ),
      }),
    ),
  }),
  tab('somethingNew', 'New', {}),
  tab('mobileShopTabListLayout', 'Rows', {
    setsOrCategories: list(
      row('All shoes', { category: reference('id', '1'), slug: value('ignored') }),
      row('All bags', { category: reference('id', '2') }),
      row('Gone', { category: reference('id', '99') }),
      row('A set', { set: set(5) }),
    ),
  }),
);

test('tiles, rows and subcategories lead to their listings', async () => {
  await open({ [CONTENT]: { body: CONTENT_OF_ALL_KINDS } });
  await fireEvent.press(await screen.findByText('Nowhere'));
  expect((await findOpenScreen())[0]).toBe('Same');
  await fireEvent.press(screen.getByText('Court'));
  expect(await findOpenScreen()).toEqual(['CollectionScreen', { url: 'court' }]);

  await open({ [CONTENT]: { body: CONTENT_OF_ALL_KINDS } });
  await fireEvent.press(await screen.findByText('Rows'));
  expect(screen.queryByText('New')).toBeNull();
  expect(screen.queryByText('Gone')).toBeNull();
  await fireEvent.press(screen.getByText('All shoes'));

  const rows = () =>
    screen.getAllByText(/^(View All|New In|Runners|Boots|Trail)/).map(({ children }) => children[0]);
  expect(rows()).toEqual(['View All Shoes', 'New In', 'Runners', 'Boots']);
  await fireEvent.press(screen.getByText('Runners'));
  expect(rows()).toEqual(['View All Shoes', 'New In', 'Runners', 'View All', 'Trail', 'Boots']);

  await fireEvent.press(screen.getByText('New In'));
  expect(await findOpenScreen()).toEqual([
    'ProductListingsScreen',
    {
      categoryId: 1,
      categoryName: 'Shoes',
      selectedSort: expect.objectContaining({ key: 'newest', isSelected: true }),
    },
  ]);
});

test('tabs follow their editors, and stay where they are if nothing has changed', async () => {
  const rows = (name: string) =>
    tab('mobileShopTabListLayout', 'Rows', { setsOrCategories: list(row(name, { set: set(5) })) });
  const categories = tab('mobileShopTabListLayout', 'Categories', {
    setsOrCategories: list(row('Shoes', { category: reference('id', '1') })),
  });
  const answers: Answers = { [CONTENT]: { body: page(rows('Summer'), categories) } };
  await open(answers);
  await fireEvent.press(await screen.findByText('Categories'));
  await fireEvent.press(screen.getByText('Shoes'));
  await screen.findByText('Runners');

  answers[CONTENT] = { body: page(rows('Winter'), categories) };
  await act(() => queryClient.refetchQueries());
  expect(screen.getByText('Runners')).toBeOnTheScreen();
  await fireEvent.press(screen.getByText('Rows'));
  expect(await screen.findByText('Winter')).toBeOnTheScreen();
  expect(screen.queryByText('Summer')).toBeNull();
});

test.each([
  ['All bags', ['ProductListingsScreen', { categoryId: 2, categoryName: 'All bags' }]],
  ['A set', ['ProductSetListingsScreen', { slugOrId: 5, title: 'A set' }]],
])('the row "%s" opens its products at once', async (label, expected) => {
  await open({ [CONTENT]: { body: CONTENT_OF_ALL_KINDS } });
  await fireEvent.press(await screen.findByText('Rows'));
  await fireEvent.press(screen.getByText(label));
  expect(await findOpenScreen()).toEqual(expected);
});

test('a shop that could not be had can be asked for again', async () => {
  const answers: Answers = { [CONTENT]: 'no answer' };
  await open(answers);
  const refresh = await screen.findByText('Refresh');
  answers[CONTENT] = { body: CONTENT_OF_ALL_KINDS };
  await fireEvent.press(refresh);
  await screen.findByText('Tiles');
});

test('a category that does not exist ends in the error page, one on its way in a spinner', async () => {
  const { store } = openApp({});
  store.dispatch(doGetCategoriesRequest());
  await renderScreens({ ShopSubcategoryScreen }, { parentCategoryId: 99 });
  await screen.findByTestId('loadingSpinner');
  await act(async () => void store.dispatch(doGetCategoriesSuccess([category(1, 'Shoes')] as never)));
  expect(screen.queryByTestId('loadingSpinner')).toBeNull();
  screen.getByText('Refresh');
});
