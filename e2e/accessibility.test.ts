/*
 * Walks through the shop in a browser and runs axe on the screens it reaches. Each test gets a
 * page from `open`, moves on with taps, and calls `inspect`, which waits for a text of the new
 * screen before it checks. So an inspection also keeps the next step from running too early. The
 * tests share one shop, whose state `open` resets, and one list of exceptions from the rules.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import axe from 'axe-core';
import type { Page } from 'playwright-core';

import { SAMPLE_MEMBER } from '../sandbox/control/sampleData.ts';
import { openShop } from './shop.ts';
import { fillCard, logIn, passChineseOnboarding, passOnboarding, search, see, tap } from './shopper.ts';

const shop = openShop();

const openTab = (page: Page, name: string) => page.getByLabel(name, { exact: true }).click();

/** Their names are given, and differ from what stands below the icons. */
const BOTTOM_TABS = '[role="tab"][aria-label$="Screen"]';

const RULES = {
  // The colours are given.
  'color-contrast': { enabled: false },
  // The kit's headings have no levels.
  'page-has-heading-one': { enabled: false },
};

/** Waits for the text, and looks for what keeps a screen from being used by keyboard or screen reader. */
async function inspect(page: Page, text: string | RegExp) {
  await see(page, text);
  // Defines axe in the page unless an earlier inspection has done so. A full page load drops it,
  // and the next call then adds it again.
  await page.evaluate(`window.axe ?? (() => { ${axe.source} })()`);
  // This function runs in the browser and can't see the constants of this module, so the selector
  // and the rules are passed as its argument.
  const findings = await page.evaluate(
    async ([exclude, rules]) => {
      const { violations } = await (window as unknown as { axe: typeof axe }).axe.run({ exclude }, { rules });
      // Gives one line for each failing element: a rule that two buttons break yields two lines.
      // The markup is cut to 300 characters to keep the report readable.
      return violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html.slice(0, 300)}`));
    },
    [BOTTOM_TABS, RULES] as const,
  );
  assert.deepEqual(findings, [], `on the screen with "${text}"`);
}

/**
 * Prepares the sandbox before the page opens, so that the app starts with the scenario and the
 * flags in place. The locale also picks the onboarding: "zh-CN" takes the Chinese one, "en-US" and
 * "en-CA" the other.
 */
async function open({ locale = 'en-US', flags = {} } = {}) {
  await shop.control('POST', 'reset', { scenario: 'filled-bag' });
  await shop.control('POST', 'flags', flags);
  const page = await shop.open({ locale });
  await (locale.startsWith('zh') ? passChineseOnboarding(page) : passOnboarding(page));
  return page;
}

test('lists, products and the bag', async () => {
  const page = await open();
  await inspect(page, 'SEE THE COLLECTION');
  await openTab(page, 'ShopScreen');
  await inspect(page, 'The Big Names');
  // Enter instead of a click shows that the tab also works by keyboard.
  await page.getByRole('tab', { name: 'Categories' }).press('Enter');
  await inspect(page, 'Departments');
  await search(page, 'jordan');
  await inspect(page, /returned \d+ results/);
  await tap(page, 'FILTER');
  await tap(page, 'Colors');
  await inspect(page, 'Blue');
  await page.goBack();
  await tap(page, /^SORT/);
  await inspect(page, 'PRICE HIGH TO LOW');
  await page.goBack();

  await page.getByTestId('product-tile-0').click();
  await inspect(page, 'Tap Image to Zoom');
  await tap(page, 'ADD TO CART');
  await page.getByTestId('select-size-list-item-0').click();
  await inspect(page, 'Size Guide');
  await tap(page, 'ADD TO CART');
  await inspect(page, 'ADDED TO YOUR CART');
  await tap(page, /^VIEW CART/);
  await inspect(page, 'ORDER SUMMARY');
  await tap(page, 'Edit Size');
  await inspect(page, 'Size Guide');
});

test('the account of a member', async () => {
  const page = await open();
  await openTab(page, 'AccountScreen');
  await inspect(page, 'Your Orders');
  await tap(page, 'LOG IN / CREATE ACCOUNT');
  await inspect(page, 'RETURNING CUSTOMERS');
  await tap(page, 'CREATE AN ACCOUNT');
  await inspect(page, 'REGISTER');
  await page.goBack();
  await logIn(page, SAMPLE_MEMBER);
  await inspect(page, SAMPLE_MEMBER.email);
  await tap(page, 'My Orders');
  await tap(page, 'VIEW ORDER');
  await inspect(page, 'Order Placed:');
  await page.goBack();
  // The list of orders is inspected on the way back, as the first visit went straight on to an
  // order.
  await inspect(page, 'VIEW ORDER');
  await page.goBack();
  await tap(page, 'REGION');
  await inspect(page, 'REGION / CURRENCY');
  await page.goBack();
  await openTab(page, 'FavoritesScreen');
  await inspect(page, 'EDIT');
  await page.getByRole('tab', { name: 'Saved Searches' }).click();
  await inspect(page, 'Shop Nike');
});

/** From the bag to the first step. */
async function checkOut(page: Page) {
  // The label starts with the number of items, as in "2 bag", so this needs a bag that shows a
  // count.
  await tap(page, /^\d+\s*bag$/);
  await tap(page, /^CHECKOUT/);
  await inspect(page, 'NEW TO MIRELKA?');
  await tap(page, 'CONTINUE AS A GUEST');
}

/**
 * Fills the form that the checkouts for the US and Canada share. It ends with the choice of a
 * suggestion, so callers wait for the form's button before they go on.
 */
async function fillAddress(page: Page) {
  await page.getByLabel('First Name*').fill('Ann');
  await page.getByLabel('Last Name*').fill('Lee');
  await page.getByLabel('Email*').fill('ann@mirelka.example');
  await page.getByLabel('Phone*').fill('416 555 0100');
  // The street isn't typed into the form: tapping it opens a search, and the suggestion taken
  // there supplies the address.
  await tap(page, /^Street Address\*/);
  await page.getByPlaceholder('Start typing to search...').fill('5 king');
  await inspect(page, 'SUGGESTED ADDRESSES');
  await tap(page, /^5 King/);
}

test('the one-page checkout', async () => {
  const page = await open({ flags: { enableNewCheckout: true } });
  await checkOut(page);
  // The order page shows its button before anything is filled in, so it is inspected in that state
  // first. The button is tapped only after address, delivery and payment are done.
  await inspect(page, 'PLACE ORDER');
  await tap(page, /SHIPPING ADDRESS/);
  await fillAddress(page);
  await inspect(page, 'SAVE & CONTINUE TO DELIVERY');
  await tap(page, 'SAVE & CONTINUE TO DELIVERY');
  await inspect(page, /^Economy/);
  await tap(page, 'CONTINUE TO PAYMENT');
  await inspect(page, 'Add Card');
  await tap(page, 'Add Card');
  await fillCard(page);
  await inspect(page, 'SAVE CARD');
  await tap(page, 'SAVE CARD');
  await inspect(page, '**** 1111');
  await tap(page, 'SAVE & CONTINUE');
  await tap(page, 'PLACE ORDER');
  await inspect(page, 'Thank you for your order!');
});

// Without the flag, continuing as a guest leads straight to the address form, and each step has a
// screen and a button of its own.
test('the steps of the checkout in Canada', async () => {
  const page = await open({ locale: 'en-CA' });
  await checkOut(page);
  await fillAddress(page);
  await inspect(page, 'CONTINUE TO SHIPPING OPTIONS');
  await tap(page, 'CONTINUE TO SHIPPING OPTIONS');
  await inspect(page, /^Express/);
  await tap(page, 'CONTINUE TO PAYMENT OPTIONS');
  await inspect(page, 'Credit or Debit Card');
  await tap(page, 'Credit or Debit Card');
  await fillCard(page);
  await inspect(page, 'SUBMIT');
  await tap(page, 'SUBMIT');
  await inspect(page, 'PLACE ORDER');
  await tap(page, 'PLACE ORDER');
  await inspect(page, 'Thank you for your order!');
});

test('the address form in China', async () => {
  const page = await open({ locale: 'zh-CN' });
  // `checkOut` looks for English texts, so the way to the form is repeated here with the Chinese
  // ones. The test ends at the list that the province field opens.
  await tap(page, /^\d+\s*大车$/);
  await tap(page, /^结帐/);
  await tap(page, '继续作为客户');
  await tap(page, /^省\*/);
  await inspect(page, '完成');
});
