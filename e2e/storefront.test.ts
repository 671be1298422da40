import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { openShop } from './shop.ts';
import { passChineseOnboarding, reload } from './shopper.ts';

const shop = openShop();

const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** The home tab is there, with something to do on it. */
const waitForHome = (page: Page, button: string) =>
  page.getByRole('button', { name: button, exact: true }).first().click({ trial: true });

/** Opens the shop once more on the same phone. It must not show the landing, not even briefly. */
async function comeBack(page: Page, button: string) {
  await page.addInitScript(() => {
    new MutationObserver(() => {
      if (document.querySelector('[data-testid="onboarding-landing-btn"]')) document.title = 'Landing';
    }).observe(document, { childList: true, subtree: true });
  });
  await reload(page);
  await waitForHome(page, button);
  assert.notEqual(await page.title(), 'Landing');
}

/** `onTheWay` runs before the last question for a permission. */
async function passSlides(page: Page, onTheWay?: () => Promise<unknown>) {
  await page.getByText('1/4').waitFor();
  await tap(page, 'GET STARTED');
  await page.getByText('2/4').waitFor();
  await tap(page, 'CONTINUE');
  await page.getByText('3/4').waitFor();
  await onTheWay?.();
  await tap(page, 'CONTINUE');
  await page.getByText('4/4').waitFor();
  await tap(page, 'SKIP');
}

test('a new shopper passes the slides, and never sees them again', async () => {
  const page = await shop.open();
  // Whoever leaves on the way goes on where they left.
  await passSlides(page, async () => {
    await reload(page);
    await page.getByText('3/4').waitFor();
  });
  await waitForHome(page, 'SEE THE COLLECTION');
  await comeBack(page, 'SEE THE COLLECTION');
});

test('in Chinese the way in leads over the consent', async () => {
  const page = await shop.open({ locale: 'zh-CN' });
  await passChineseOnboarding(page);
  await waitForHome(page, '查看系列');
  await comeBack(page, '查看系列');
});

const LANGUAGES = {
  'en-US': {
    banner: 'Sky blue, solid ground',
    filter: 'FILTER',
    colors: 'Colors',
    color: 'Blue',
    apply: 'APPLY (2)',
    add: 'ADD TO CART',
  },
  'zh-CN': {
    banner: '天蓝配色，脚踏实地',
    filter: '筛选',
    colors: '颜色',
    color: '蓝色',
    apply: '应用 (2)',
    add: '加入购物车',
  },
};

for (const [locale, texts] of Object.entries(LANGUAGES)) {
  test(`a banner leads to a list, a product and into the bag (${locale})`, async () => {
    const page = await shop.open({ locale });
    await (locale === 'en-US' ? passSlides(page) : passChineseOnboarding(page));
    await page.getByText(texts.banner).click();
    await tap(page, texts.filter);
    await page.getByText(texts.colors, { exact: true }).click();
    await page.getByText(texts.color, { exact: true }).click();
    await tap(page, texts.apply);
    await page.getByText('"Harbor"').last().click();
    await tap(page, texts.add);
    await page
      .getByRole('button', { name: / US.*[$¥]/ })
      .first()
      .click();
    await tap(page, texts.add);
    await page.getByTestId('cart-text-PDP').getByText('1').waitFor();
  });
}

test('a platform that is down shows on the home tab, which comes back with it', async () => {
  const page = await shop.open();
  await shop.control('POST', 'rules', { path: '/content/v1/search/contents*', status: 500 });
  await passSlides(page);
  const refresh = page.getByRole('button', { name: 'Refresh' }).first();
  await refresh.waitFor();
  await shop.control('DELETE', 'rules');
  await refresh.click();
  await waitForHome(page, 'SEE THE COLLECTION');
});

test('products that come late push nothing around', async () => {
  const page = await shop.open();
  const { promise: released, resolve: release } = Promise.withResolvers<void>();
  await page.route('**/sets/**', route => released.then(() => route.continue()));
  await passSlides(page);

  const banner = page.getByText(LANGUAGES['en-US'].banner);
  const products = page.getByTestId('product-set-side-scroller-2');
  await banner.waitFor();
  const before = await banner.boundingBox();
  assert.equal(await products.count(), 0);
  release();
  await products.waitFor();
  assert.deepEqual(await banner.boundingBox(), before);
});

test('home goes on below, also in a browser that never rests', async () => {
  const context = await shop.newPhone();
  await context.addInitScript(() => {
    window.requestIdleCallback = (run, { timeout } = {}) => (timeout ? setTimeout(run, timeout) : 0);
  });
  const page = await shop.open({ context });
  await passSlides(page);
  await waitForHome(page, 'SEE THE COLLECTION');
  await page.mouse.move(180, 400);
  const journal = page.getByText('How we check');
  // At leisure: a fast scroll makes the list hurry.
  for (let scrolls = 0; scrolls < 80 && !(await journal.isVisible()); scrolls += 1) {
    await page.mouse.wheel(0, 50);
    await page.waitForTimeout(50);
  }
  await journal.click({ trial: true });
});

test('home and bag are fetched anew when they are pulled down', async () => {
  const page = await shop.open();
  await passSlides(page);
  await waitForHome(page, 'SEE THE COLLECTION');
  await page.waitForLoadState('networkidle');

  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  const pull = async () => {
    await touch('touchStart', { x: 180, y: 220 });
    for (let y = 240; y <= 400; y += 20) await touch('touchMove', { x: 180, y });
    await touch('touchEnd');
  };
  await Promise.all([page.waitForRequest(/search\/contents/), pull()]);

  await page.getByTestId('bag').first().click();
  await page.getByText('Your Shopping Cart is Empty').waitFor();
  await page.waitForLoadState('networkidle');
  await Promise.all([page.waitForRequest(/\/bags\//), pull()]);
});
