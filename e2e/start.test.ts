import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { openShop } from './shop.ts';
import { passOnboarding, reload } from './shopper.ts';

const shop = openShop();
const GET_STARTED = { name: 'GET STARTED' };

/** Past the slides that don't wait for the shop. */
async function enterShop(page: Page) {
  await page.getByRole('button', GET_STARTED).click();
  await page.getByText('2/4').waitFor();
  await page.getByRole('button', { name: 'CONTINUE' }).click();
  await page.getByText('3/4').waitFor();
}

const countRequests = async (path: string) =>
  ((await shop.control('GET', 'requests')) as { path: string }[]).filter(request => request.path === path)
    .length;

/** As on a phone that opens a developer's machine over plain HTTP, where browsers have no encryption. */
function removeEncryption() {
  Object.defineProperty(window, 'isSecureContext', { value: false });
  Object.defineProperty(crypto, 'subtle', { value: undefined });
}

for (const isSecure of [true, false]) {
  test(`a new shopper gets in with one guest, and keeps it over a reload (HTTPS: ${isSecure})`, async () => {
    await shop.control('DELETE', 'requests');
    const context = await shop.newPhone();
    if (!isSecure) await context.addInitScript(removeEncryption);
    const page = await shop.open({ context });
    await enterShop(page);
    await reload(page);
    await page.getByText('3/4').waitFor();
    assert.equal(await countRequests('/account/v1/guestusers'), 1);
  });
}

test('a new shopper answers the first slides before the shop is open, and goes on when it is', async () => {
  await shop.control('POST', 'rules', { path: '/account/v1/guestusers', delay: 1500, times: 1 });
  const page = await shop.open();
  await page.getByRole('button', GET_STARTED).click();
  await page.getByText('2/4').waitFor();
  const goOn = page.getByRole('button', { name: 'CONTINUE' });
  await goOn.click();
  await goOn.and(page.locator('[aria-busy=true]')).waitFor();
  await page.getByText('3/4').waitFor();
});

test('a platform that is down is told, and Refresh opens the shop when it is back', async () => {
  await shop.control('POST', 'rules', {
    method: 'POST',
    path: '/account/v1/guestusers',
    status: 500,
    times: 3,
  });
  const page = await shop.open();
  await page.getByText('having some issues updating our catalog').waitFor();
  await page.getByRole('button', { name: 'Refresh' }).click();
  await page.getByRole('button', GET_STARTED).click({ trial: true });
});

test('a shop that is closed while it writes loses nothing', async () => {
  await shop.control('DELETE', 'requests');
  const page = await shop.open();
  await enterShop(page);
  await reload(page);
  // Every start writes; each of these ends somewhere on the way.
  for (const waitUntil of ['commit', 'load', 'domcontentloaded', 'load', 'commit', 'load'] as const) {
    await page.goto(shop.address, { waitUntil });
    await page.goto('about:blank');
  }
  await page.goto(shop.address);
  await page.getByText('3/4').waitFor();
  assert.equal(await countRequests('/account/v1/guestusers'), 1);
});

test('a stored state that nobody can decrypt does not keep the shopper out', async () => {
  const context = await shop.newPhone();
  const page = await shop.open({ context });
  await page.getByRole('button', GET_STARTED).click({ trial: true });
  await page.evaluate(async () => {
    const database = await new Promise<IDBDatabase>(resolve => {
      const request = indexedDB.open('mirelka');
      request.onsuccess = () => resolve(request.result);
    });
    const transaction = database.transaction('sealed', 'readwrite');
    const records = transaction.objectStore('sealed');
    records.openCursor().onsuccess = ({ target }) => {
      const { result: cursor } = target as IDBRequest<IDBCursorWithValue | null>;
      cursor?.update({ iv: new Uint8Array(12), data: new ArrayBuffer(64) });
      cursor?.continue();
    };
    await new Promise(resolve => (transaction.oncomplete = resolve));
  });
  await reload(page);
  await page.getByRole('button', GET_STARTED).click({ trial: true });
});

/** As Firefox does where the shop may store nothing. */
function blockStorage() {
  const refuse = (): never => {
    throw new DOMException('The operation is insecure.', 'SecurityError');
  };
  Object.defineProperty(window, 'localStorage', { get: refuse });
  Object.defineProperty(window, 'BroadcastChannel', { value: refuse });
  indexedDB.open = refuse;
  navigator.locks.request = async () => refuse();
}

test('a browser that blocks the storage of the shop lets the shopper in', async () => {
  const context = await shop.newPhone();
  await context.addInitScript(blockStorage);
  const page = await shop.open({ context });
  await passOnboarding(page);
  await page.getByRole('tab', { name: 'Home' }).waitFor();
});

test('what one tab has reached, another does not undo', async () => {
  const context = await shop.newPhone();
  const [first, second] = [await shop.open({ context }), await shop.open({ context })];
  await first.bringToFront();
  await first.getByRole('button', GET_STARTED).click();
  await first.getByRole('button', { name: 'CONTINUE' }).click();
  await first.getByRole('button', { name: 'CONTINUE' }).click();
  await first.getByRole('button', { name: 'SKIP' }).click();
  await first.getByRole('tab', { name: 'Home' }).waitFor();

  await second.getByRole('button', GET_STARTED).click();
  await second.getByText('2/4').waitFor();
  await reload(first);
  await first.getByRole('tab', { name: 'Home' }).waitFor();
});

test('more tabs than a browser has connections all open, and hear of a link when the first is closed', async () => {
  const context = await shop.newPhone();
  const tabs: Page[] = [];
  for (let count = 0; count < 7; count += 1) {
    tabs.push(await shop.open({ context }));
    await tabs.at(-1)!.getByRole('button', GET_STARTED).click({ trial: true });
  }
  const last = tabs.at(-1)!;
  await passOnboarding(last);
  const isTakenOver = last.context().waitForEvent('response', response => response.url().endsWith('/events'));
  await tabs[0]!.close();
  await isTakenOver;
  await shop.control('POST', 'open', { link: { navigation_path: 'MyOrdersScreen' } });
  await last.getByText('My Orders').first().waitFor();
});
