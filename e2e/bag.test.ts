/*
 * Checks that bag and favourites outlast a reload, and that a guest's bag outlasts a long absence.
 * Both tests fill the bag through add, which starts on a product's page and ends in the bag, and
 * they compare the counts shown in headings and buttons after each change. The second test shares
 * one browser context among its pages, so that they work on the same stored guest.
 */
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { openShop } from './shop.ts';
import { passOnboarding, reload, search } from './shopper.ts';

const shop = openShop();

/**
 * Several screens can hold the same test id at once, so hidden matches are filtered out.
 */
const visible = (page: Page, testId: string) => page.getByTestId(testId).locator('visible=true');
const tap = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true').first().click();

/** From a product's page into the bag, where so many pieces are then. */
async function add(page: Page, count: number) {
  await tap(page, 'ADD TO CART');
  // Picks the first size that has a price, such as a button reading '9 US $120'.
  await tap(page, /^\S+ US\s*\$/);
  await tap(page, 'ADD TO CART');
  await tap(page, `VIEW CART (${count})`);
  await page.getByText(`Shopping Cart (${count})`).waitFor();
}

const chooseSize = (page: Page, size: string) =>
  page
    .getByRole('dialog')
    .getByRole('button', { name: `${size} US` })
    .first()
    .click();

const seeSize = (page: Page, size: string) =>
  page.getByText(`Size ${size} US`).locator('visible=true').waitFor();

test('what is done with the bag and the favourites is still so after a reload', async () => {
  const page = await shop.open();
  await passOnboarding(page);
  await search(page, 'jordan 6');
  await visible(page, 'product-tile-0').last().click();
  // The count is what the bag holds afterwards, not what is added: the second call for the same
  // product expects 2.
  await add(page, 1);
  await page.goBack();
  await add(page, 2);

  // Of two equal pieces one gets another size, and one leaves for the favourites.
  await tap(page, 'Edit Size');
  await chooseSize(page, '9');
  await seeSize(page, '9');
  await tap(page, 'Move to Favorites');
  await page.getByText('Shopping Cart (1)').waitFor();

  await search(page, 'yeezy');
  await visible(page, 'product-tile-1').last().click();
  await add(page, 2);
  await page.getByRole('button', { name: 'Remove' }).last().click();
  await page.getByText('Shopping Cart (1)').waitFor();

  await reload(page);
  await tap(page, /^1\s*bag$/);
  await page.getByText('Shopping Cart (1)').waitFor();
  // The changed size must survive the reload, not just the number of pieces.
  await seeSize(page, '9');
  await tap(page, /View Favorites/);
  await page.getByText('Favorite Items (1)').waitFor();
});

test('the bag of a guest whose time has run out comes along when several tabs open at once', async () => {
  const context = await shop.newPhone();
  const page = await shop.open({ context });
  await passOnboarding(page);
  await search(page, 'jordan 6');
  await visible(page, 'product-tile-0').last().click();
  await add(page, 1);
  await page.close();

  // Sets the clock 60 days ahead (60 × 24 × 60 × 60 × 1000 ms) for the whole context, before the
  // new tabs open in it.
  await context.clock.install({ time: Date.now() + 60 * 24 * 60 * 60 * 1000 });
  // The tabs start together, so they meet the outdated guest at the same time. Each one must still
  // end up with one piece, neither none nor several.
  const tabs = await Promise.all([1, 2, 3].map(() => shop.open({ context })));
  for (const tab of tabs) {
    await tap(tab, /^1\s*bag$/);
    await tab.getByText('Shopping Cart (1)').waitFor();
  }
});
