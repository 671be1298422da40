import { act, screen } from '@testing-library/react-native';
import { useEffect as mockUseEffect } from 'react';

import { makeEntry } from '@/catalog/testing/products';
import { openApp } from '@/testing/openApp';
import { renderScreens } from '@/testing/renderScreens';

import { CuratedSelectionsSet } from './CuratedSelectionsSet';

// The end of the list is always near, and looks where it is at every render, and at every step of a fast scroll.
jest.mock('../modules/place', () => ({
  useOnNear: (_: unknown, onNear: () => void) =>
    mockUseEffect(() => {
      onNear();
      onNear();
    }),
}));

test('a page of products that fails is not asked for again and again', async () => {
  const products = { number: 1, totalPages: 2, entries: [makeEntry({ shortDescription: 'Runner' })] };
  const pages = [{ body: { searchTerm: '', products } }];
  const { getRequests } = openApp({
    'GET /commerce/v1/sets/5': () => pages.shift() ?? { status: 500 },
  });
  await renderScreens({
    Sets: () => <CuratedSelectionsSet generalCuratedSelectionsSet={{ setId: 5 }} />,
  });
  await screen.findByText('Runner');

  const settle = () => act(async () => void (await jest.advanceTimersByTimeAsync(100)));
  await settle();
  const { length } = getRequests();
  expect(length).toBeGreaterThan(1);
  await settle();
  expect(getRequests()).toHaveLength(length);
});

test('a fast scroll asks for each page once', async () => {
  const { getRequests } = openApp({
    'GET /commerce/v1/sets/5': ({ query }) => {
      const number = Number(query.pageIndex ?? 1);
      const entries = [makeEntry({ id: number, shortDescription: `Runner ${number}` })];
      return { body: { searchTerm: '', products: { number, totalPages: 3, entries } } };
    },
  });
  await renderScreens({
    Sets: () => <CuratedSelectionsSet generalCuratedSelectionsSet={{ setId: 5 }} />,
  });
  await screen.findByText('Runner 3');
  expect(getRequests('GET /commerce/v1/sets/5')).toHaveLength(3);
});
