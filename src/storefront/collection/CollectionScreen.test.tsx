import { fireEvent, screen } from '@testing-library/react-native';

import { openApp } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';
import { findOpenScreen, renderScreens } from '@/testing/renderScreens';

import { custom, list, media, page, reference, set, value } from '../testing/content';
import { parseCollectionCMSDataToComponentData } from './collectionModules';
import { CollectionScreen } from './CollectionScreen';

const CONTENT = 'GET /content/v1/search/contents';

const hero = (reference_: object) =>
  custom('curatedSelectionsHero', {
    title: value('Court'),
    buttonLabel: value('Shop now'),
    setOrCategory: custom('x', reference_),
  });

test.each([
  [{ slug: value('shoes'), set: set(5) }, ['ProductListingsScreen', { slug: 'shoes', categoryName: '' }]],
  [
    { category: reference('id', '12'), set: set(5) },
    ['ProductListingsScreen', { slug: '', categoryId: 12, categoryName: '' }],
  ],
  [{ set: set(5) }, ['ProductSetListingsScreen', { slugOrId: 5, title: '' }]],
])('%#: the hero leads into its products', async (target, expected) => {
  const { getRequests } = openApp({ [CONTENT]: { body: page(hero(target)) } });
  await renderScreens({ CollectionScreen }, { url: 'court' });
  await fireEvent.press(await screen.findByText('Shop now'));
  expect(await findOpenScreen()).toEqual(expected);
  expect(getRequests()[0]!.query).toMatchObject({ codes: 'court' });
});

test('a hero without a target has no button', async () => {
  openApp({ [CONTENT]: { body: page(hero({})) } });
  await renderScreens({ CollectionScreen }, { url: 'court' });
  await screen.findByText('Court');
  expect(screen.queryByText('Shop now')).toBeNull();
});

test('a collection without anything to show can be asked for again', async () => {
  const answers: Answers = { [CONTENT]: { body: page(custom('new')) } };
  openApp(answers);
  await renderScreens({ CollectionScreen }, { url: 'court' });
  const refresh = await screen.findByText('Refresh');
  answers[CONTENT] = { body: page(hero({})) };
  await fireEvent.press(refresh);
  await screen.findByText('Court');
});

test('films take their options from texts, graphics need a width', () => {
  const film = { type: 'video', source: 'https://www.youtube.com/watch?v=1' };
  const [blocks, sets] = parseCollectionCMSDataToComponentData(
    page(
      custom('curatedSelectionsMediaBlocks', {
        optionalMediaBlocks: list(
          custom('media', { video: film }, { displayOptions: { autoplay: 'TRUE', loop: 'yes' } }),
          custom('block', { media: media(['/a.webp', 800, 400]) }),
        ),
      }),
      custom('collectionList', {
        collectionSets: list(
          custom('set', { headerGraphic: media(['/a.webp', 0, 10]) }),
          custom('set', { headerGraphic: media(['/a.webp', 10, 10]) }),
        ),
      }),
    ),
  )!;
  expect(blocks).toMatchObject({
    mediaBlocks: [
      {
        video: { provider: 'Youtube', source: film.source, autoplay: true, loop: false, hideControls: false },
      },
      { image: { aspectRatio: 0.5 }, video: { source: '' } },
    ],
  });
  expect(sets).toMatchObject({
    collectionSets: [{ headerGraphic: undefined }, { headerGraphic: { aspectRatio: 1 } }],
  });
});
