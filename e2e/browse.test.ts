/*
 * Follows a shopper through search results: filtering and sorting, opening a product and
 * returning, saving the search, and scrolling far down. Tiles are addressed by their index in the
 * list, so the tests can compare positions, contents and the number of tiles present at one time.
 * The texts on the filter and sort buttons tell when a change has arrived.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { openShop } from './shop.ts';
import { passOnboarding, reload, search } from './shopper.ts';

const shop = openShop();

const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();
const tile = (page: Page, index: number) => page.getByTestId(`product-tile-${index}`);

const getTotal = (page: Page) =>
  page
    .getByText(/returned \d+ results/)
    .last()
    .innerText();
/**
 * The distance is measured from the top of the viewport, so it changes with scrolling. A tile that
 * isn't rendered has no box, hence the tile must be in the page.
 */
const getPlace = async (page: Page, index: number) => (await tile(page, index).boundingBox())!.y;

test('from a search to a product and back to the same place, then the search is saved and edited', async () => {
  const page = await shop.open();
  await passOnboarding(page);
  await search(page, 'jordan');
  await tile(page, 0).waitFor();

  await tap(page, 'FILTER');
  await tap(page, 'Colors');
  await page.getByText('Blue', { exact: true }).click();
  await page.getByText('White', { exact: true }).click();
  await page.getByRole('button', { name: /^APPLY/ }).click();
  await page.getByText('FILTER (3)').waitFor();
  await tap(page, 'SORT (POPULARITY)');
  await page.getByText('PRICE HIGH TO LOW').click();
  await tap(page, 'APPLY');
  await page.getByText('SORT (PRICE HIGH TO LOW)').waitFor();
  await tile(page, 0).getByText('$').waitFor();

  await tile(page, 8).scrollIntoViewIfNeeded();
  // Taken after scrolling and before the click, as the place to which the way back must lead.
  const place = await getPlace(page, 8);
  await tile(page, 8).click();
  await page.getByText('ADD TO CART').waitFor();
  await page.goBack();
  // A trial click presses nothing but waits until the button stands still and is uncovered.
  // Measuring earlier could catch the list in the middle of a transition.
  await page.getByText('SORT (PRICE HIGH TO LOW)').click({ trial: true });
  assert.equal(await getPlace(page, 8), place);
  await page.getByText('FILTER (3)').waitFor();

  await tap(page, 'SAVE THIS SEARCH');
  await page.getByText('FORGET THIS SEARCH').waitFor();
  await tap(page, 'EDIT THIS SEARCH');
  await page.getByText('PRICE HIGH TO LOW', { exact: true }).last().click();
  await page.getByText('NEWEST').click();
  await tap(page, 'APPLY');
  await tap(page, 'SAVE');
  await page.getByText('SORT (NEWEST)').waitFor();
  await page.getByText('FORGET THIS SEARCH').waitFor();
  // The first tile and the total together identify the result, to be compared after the saved
  // search is opened again.
  const [first, total] = [await tile(page, 0).innerText(), await getTotal(page)];

  // The next day …
  await reload(page);
  await page.getByLabel('FavoritesScreen', { exact: true }).click();
  await page.getByText('Saved Searches').click();
  await page.getByText(/^SEE ALL/).click();
  await page.getByText('SORT (NEWEST)').waitFor();
  await page.getByText('FILTER (3)').waitFor();
  await page.getByText('FORGET THIS SEARCH').waitFor();
  await page.getByText('Search Results').waitFor();
  assert.deepEqual([await tile(page, 0).last().innerText(), await getTotal(page)], [first, total]);
});

test('however far the shopper scrolls, only a few screens of products are in the page', async () => {
  const page = await shop.open();
  await passOnboarding(page);
  await search(page, 'sneakers');
  await tile(page, 0).waitFor();
  // Hidden tiles are left out, so the limit below concerns those that are displayed.
  const tiles = page.locator('[data-testid^="product-tile-"]:visible');
  // Reads all indexes in one go within the page; 'product-tile-12' becomes 12.
  const readPlaces = () =>
    tiles.evaluateAll(all => all.map(({ dataset }) => Number(dataset.testid!.replace('product-tile-', ''))));

  let most = 0;
  let last = 0;
  while (last < 60) {
    // The wheel acts on what lies under the pointer, so the pointer must be over the list.
    await page.mouse.move(180, 400);
    await page.mouse.wheel(0, 400);
    const places = await readPlaces();
    most = Math.max(most, places.length);
    // Keeps the highest index seen so far, also when a reading finds no tile.
    last = Math.max(last, ...places);
  }
  // The loop ends beyond index 59, so a list that kept its earlier tiles would exceed 30 here.
  assert.ok(most <= 30, `${most} tiles at once`);

  // What the list covers takes no time either.
  const brandInShop = page.getByText('Varnholt', { exact: true });
  // Waiting for 'attached' first matters, since isVisible is also false for an element that does
  // not exist.
  await brandInShop.waitFor({ state: 'attached' });
  assert.equal(await brandInShop.isVisible(), false);
});

test('any text can be searched for', async () => {
  const page = await shop.open();
  await passOnboarding(page);
  // The texts cover a property name that JavaScript objects inherit, quotes with markup, a single
  // Chinese character, and a very long input.
  for (const text of ['constructor', '50% "off" <b>', '鞋', '😀'.repeat(500)]) {
    await search(page, text);
    // Looks for the opening quote and the first four code units only, so a shortened title passes
    // too. 'constructor' gives "cons, and the emoji, at two units each, give two whole ones.
    await page
      .getByText(`"${text.slice(0, 4)}`)
      .last()
      .waitFor();
  }
});
