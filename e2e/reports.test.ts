import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { openShop, readUntil } from './shop.ts';
import { passOnboarding } from './shopper.ts';

const shop = openShop();

const tap = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).first().click();

/** From the first launch to a product in the bag. */
async function buyFirstProduct(page: Page) {
  await passOnboarding(page);
  await tap(page, /Yeezy Boost 380/);
  await tap(page, 'ADD TO CART');
  await tap(page, / US.*\$/);
  await tap(page, 'ADD TO CART');
  await page.getByText('VIEW CART (1)').waitFor();
}

type Payload = {
  event: string;
  customerId: string;
  correlationId: string;
  parameters: Record<string, unknown>;
};

const readTracked = async () =>
  ((await shop.control('GET', 'requests')) as { path: string; body: Payload }[])
    .filter(({ path }) => path.endsWith('/trackings'))
    .map(({ body }) => body);

const readLogged = async () =>
  ((await shop.control('GET', 'recorded')) as { call: string; data: { name: string } }[])
    .filter(({ call }) => call === 'logEvent')
    .map(({ data }) => data.name);

test('the way of a new guest into the bag can be read in the reports', async () => {
  await buyFirstProduct(await shop.open());

  const tracked = await readUntil(readTracked, reports =>
    reports.some(({ event }) => event === 'PageAction'),
  );
  const [home, product, action] = tracked.slice(-3) as [Payload, Payload, Payload];
  assert.deepEqual([home.event, product.event], ['GenericPageVisited', 'ProductPageVisited']);
  assert.equal(product.parameters.previousUniqueViewId, home.parameters.uniqueViewId);
  assert.equal(product.parameters.navigatedFrom, 'homepage');
  assert.equal(action.parameters.uniqueViewId, product.parameters.uniqueViewId);
  assert.equal(action.parameters.val, product.parameters.productId);
  assert.equal(action.parameters.tid, 598);
  assert.match(action.customerId, /^g_\d+$/);
  assert.equal(new Set(tracked.map(({ correlationId }) => correlationId)).size, 1);

  const steps = ['tutorial_complete', 'Product_Tap', 'Cart_Snapshot', 'add_to_cart'];
  const logged = await readUntil(readLogged, names => names.includes('add_to_cart'));
  assert.deepEqual(
    logged.filter(name => steps.includes(name)),
    steps,
  );
});

test('outside services that hang or fail are nothing that a shopper notices', async () => {
  await shop.control('POST', 'flags', { enableDynamicYield: true, PDPRecommendations: 'PDP Recs' });
  await shop.control('POST', 'rules', { path: '/marketing/v1/trackings', status: 500 });
  const phone = await shop.newPhone();
  await phone.route(/services\/(personalisation|push)|sandbox\/recorded/, () => undefined);

  const page = await phone.newPage();
  const complaints: string[] = [];
  page.on('pageerror', ({ message }) => complaints.push(message));
  page.on('console', message => {
    const isByBrowser = message.text().startsWith('Failed to load resource');
    if (['error', 'warning'].includes(message.type()) && !isByBrowser) complaints.push(message.text());
  });
  await page.goto(shop.address);
  await buyFirstProduct(page);
  assert.deepEqual(complaints, []);
});
