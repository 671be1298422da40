import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { openShop, readUntil } from './shop.ts';
import { passOnboarding, reload, search } from './shopper.ts';

const shop = openShop();

const openLink = (link: unknown) => shop.control('POST', 'open', { link });
const tab = (page: Page, name: string) => page.getByLabel(name, { exact: true });
const goBack = (page: Page) => page.evaluate(() => history.back());

/** The app listens for links once its first screen is drawn; this is the first that it reports then. */
async function waitUntilAppListens() {
  const readCalls = () => shop.control('GET', 'recorded') as Promise<{ service: string }[]>;
  await readUntil(readCalls, calls => calls.some(({ service }) => service === 'branch'));
}

test('a link that comes during onboarding opens after it, above the shop', async () => {
  await shop.control('DELETE', 'recorded');
  const page = await shop.open();
  await waitUntilAppListens();
  await openLink({ navigation_path: 'MyOrdersScreen' });
  await passOnboarding(page);
  await page.getByText('My Orders').first().waitFor();
  await goBack(page);
  await page.getByText('New Arrivals').first().waitFor();
});

test('the browser’s back button goes back in the app and stays in the shop', async () => {
  const page = await shop.open();
  await passOnboarding(page);
  await tab(page, 'ShopScreen').click();
  await page.getByText('All Brands').waitFor();
  await openLink({ categorySlug: 'boots', categorySlugLabel: 'Boots' });
  await page.getByText('Boots').locator('visible=true').first().waitFor();
  await goBack(page);
  await page.getByText('All Brands').waitFor();
  await goBack(page);
  await page.getByText('New Arrivals').first().waitFor();
  await goBack(page);
  await tab(page, 'ShopScreen').click();
  await page.getByText('All Brands').waitFor();
  assert.equal(page.url(), `${shop.address}/`);
});

/** Two taps of a finger, a tenth of a second apart by their own clock, however busy the machine is. */
async function doubleTap(page: Page, x: number, y: number) {
  const browser = await page.context().newCDPSession(page);
  const send = (
    type: 'touchStart' | 'touchEnd',
    touchPoints: { x: number; y: number }[],
    timestamp: number,
  ) => browser.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp });
  const start = Date.now() / 1000;
  await Promise.all(
    [start, start + 0.1].flatMap(time => [send('touchStart', [{ x, y }], time), send('touchEnd', [], time)]),
  );
}

test('two taps on the arrow go back once, by mouse and by finger', async () => {
  const page = await shop.open();
  await passOnboarding(page);
  await search(page, 'jordan');
  const openProduct = async (index: number) => {
    await page.getByTestId(`product-tile-${index}`).click();
    await page.getByText('ADD TO CART').click({ trial: true });
  };

  await openProduct(0);
  const arrow = page.getByRole('button', { name: 'Back' }).last();
  const { x, y } = (await arrow.boundingBox())!;
  await arrow.dblclick();
  await openProduct(1);
  await doubleTap(page, x, y);
  await openProduct(2);
});

test('a short link opens its page once, not again with every reload', async () => {
  const params = { setSlugOrId: 'summer', setTitle: 'Summer sale' };
  const answer = await fetch(`${shop.address}/services/links`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ params }),
  });
  const { url } = (await answer.json()) as { url: string };
  const page = await shop.open();
  await passOnboarding(page);
  await page.getByText('New Arrivals').first().waitFor();
  // The link would wait for the end of an onboarding that isn't stored yet.
  await reload(page);

  await page.goto(`${shop.address}/?link=${encodeURIComponent(url)}`);
  await page.getByText('Summer sale').first().waitFor();
  await reload(page);
  await page.getByText('New Arrivals').first().waitFor();
});

test('a shop on this machine needs no network', async () => {
  const context = await shop.newPhone();
  await context.addInitScript(() => Object.defineProperty(navigator, 'onLine', { value: false }));
  const page = await shop.open({ context });
  // The page that tells of a missing network would cover the buttons.
  await passOnboarding(page);
  await tab(page, 'AccountScreen').click();
  await page.getByText('Your Orders').waitFor();
});

test('the shop keeps its size in a large window that was low, also on a touch screen', async () => {
  const page = await shop.open();
  await page.setViewportSize({ width: 820, height: 600 });
  await reload(page);
  await passOnboarding(page);
  await page.setViewportSize({ width: 820, height: 1100 });
  await search(page, 'jordan');
  await page.getByTestId('product-tile-0').waitFor();
  // The navigation's own rule for phones, which comes with some of its screens and goes with others.
  await page.addStyleTag({ content: 'body { height: calc(var(--vh, 1vh) * 100); }' });
  assert.equal(await page.evaluate(() => document.body.clientHeight), 896);
});

test('a shop that was opened on a phone held sideways fills it when it is turned', async () => {
  const page = await shop.open();
  await page.setViewportSize({ width: 667, height: 375 });
  await reload(page);
  await page.setViewportSize({ width: 375, height: 667 });
  const size = await page.evaluate(() => [document.body.clientWidth, document.body.clientHeight]);
  assert.deepEqual(size, [375, 667]);
});
