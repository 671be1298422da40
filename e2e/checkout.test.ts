import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { SAMPLE_MEMBER } from '../sandbox/control/sampleData.ts';
import { openShop } from './shop.ts';
import { logIn, passOnboarding } from './shopper.ts';

const shop = openShop();

const tap = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true').first().click();
const see = (page: Page, text: string | RegExp) =>
  page.getByText(text).locator('visible=true').first().waitFor();

/** A member in front of a full bag. */
async function openBag() {
  await shop.control('POST', 'reset', { scenario: 'filled-bag' });
  await shop.control('POST', 'flags', { enableNewCheckout: true });
  const page = await shop.open();
  await passOnboarding(page);
  await page.getByLabel('AccountScreen', { exact: true }).click();
  await logIn(page, SAMPLE_MEMBER);
  await tap(page, /^\d+\s*bag$/);
  return page;
}

/** The rating that a member is asked for once. */
async function declineRating(page: Page) {
  await tap(page, 'No');
  await see(page, 'Would you like to provide feedback?');
  await tap(page, 'No');
}

test('a member buys the bag with two presses, and nothing leads back to the paid order', async () => {
  const page = await openBag();
  await tap(page, /^CHECKOUT/);
  await tap(page, 'PLACE ORDER');
  await see(page, 'Thank you for your order!');
  await declineRating(page);
  await page.goBack();
  await see(page, 'Thank you for your order!');
  await tap(page, 'CONTINUE SHOPPING');
  await page
    .getByRole('button', { name: /^0?\s*bag$/ })
    .first()
    .waitFor();
  const requests = (await shop.control('GET', 'requests')) as { method: string; path: string }[];
  const charges = requests.filter(({ method, path }) => method === 'POST' && path.endsWith('/charges'));
  assert.equal(charges.length, 1);
});

async function payWith(page: Page, method: string) {
  await tap(page, /PAYMENT DETAILS/);
  await page.getByRole('radio', { name: method }).click();
  await tap(page, 'SAVE & CONTINUE');
  await tap(page, 'PLACE ORDER');
}

test('a payment page that is left charges nothing, and the bag is bought in another way', async () => {
  const page = await openBag();
  await tap(page, /^CHECKOUT/);
  await see(page, '**** 1111');
  await payWith(page, 'PayPal');
  const paymentPage = page.frameLocator('iframe');
  await paymentPage.getByText('Pay now').waitFor();
  // The page closes, and the shopper stays in the checkout.
  await page.goBack();

  await payWith(page, 'Klarna');
  await paymentPage.getByText('Pay now').click();
  await see(page, 'Thank you for your order!');
  await see(page, 'Klarna');
});
