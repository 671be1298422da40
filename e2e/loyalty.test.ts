import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { SAMPLE_MEMBER } from '../sandbox/control/sampleData.ts';
import { openShop, readUntil } from './shop.ts';
import { declineRating, findButton, logIn, passOnboarding, see, tap } from './shopper.ts';

const shop = openShop();

const openAccount = (page: Page) => page.getByLabel('AccountScreen', { exact: true }).click();

/** A member on the programme's page, with 395 points and something in the bag. */
async function openProgramme() {
  await shop.control('POST', 'reset', { scenario: 'filled-bag' });
  const page = await shop.open();
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await passOnboarding(page);
  await openAccount(page);
  await logIn(page, SAMPLE_MEMBER);
  await tap(page, 'Your Vantrel Profile');
  await see(page, 'Silver Member | 395 Points');
  return page;
}

test('points become a code, the code pays for an order, and the order brings new points', async () => {
  const page = await openProgramme();
  await tap(page, 'REDEEM NOW, $10 Off');
  await page.getByTestId('Redeem Now').click();
  await see(page, /^Success!/);
  await page.getByText('Copy', { exact: true }).click();
  await see(page, 'Copied!');
  await tap(page, 'close');
  await page.getByText(/^Success!/).waitFor({ state: 'detached' });
  await see(page, 'Silver Member | 295 Points');

  await page.goBack();
  await tap(page, /^\d+\s*bag$/);
  await tap(page, /^CHECKOUT/);
  await tap(page, /PROMO/i);
  await page.getByTestId('promoCodeInput').focus();
  await page.keyboard.press('ControlOrMeta+V');
  await page.getByTestId('applyPromoCodeCTAButton').click();
  await see(page, /^-\$10/);
  await tap(page, 'PLACE ORDER');
  await see(page, 'Thank you for your order!');
  await declineRating(page);
  await tap(page, 'CONTINUE SHOPPING');
  await openAccount(page);
  await tap(page, 'Your Vantrel Profile');
  await see(page, /^Gold Member \| 1\d{3} Points$/);
});

/** As if the browser had shown another page meanwhile. */
async function lookAway(page: Page) {
  for (const state of ['hidden', 'visible']) {
    await page.evaluate(value => {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  }
}

test('a member earns points by all that can be done outside a purchase', async () => {
  const page = await openProgramme();
  const openCard = (title: string) =>
    page.getByTestId('loyaltyCampaignCard').filter({ hasText: title }).click();

  await openCard('Newsletter Signup');
  await page.getByTestId('newsletterSignup_mkInput').fill(SAMPLE_MEMBER.email);
  await page.keyboard.press('Enter');
  await see(page, 'Silver Member | 420 Points');

  const settingsPage = page.waitForEvent('popup');
  await openCard('Push Notification Signup');
  await (await settingsPage).getByLabel('Allow notifications').check();
  await (await settingsPage).close();
  await lookAway(page);
  await see(page, 'Silver Member | 520 Points');

  await openCard('Birthday Award');
  await findButton(page, 'MM/DD/YYYY').focus();
  await page.keyboard.type('03/14/1988');
  await page.keyboard.press('Tab');
  await findButton(page, 'MM/DD/YYYY, 03/14/1988').waitFor();
  await page.keyboard.press('Enter');
  await see(page, /^NEXT BENEFIT REWARDED/);
  await page.getByText('SAVE BIRTHDAY').waitFor({ state: 'detached' });

  await tap(page, 'GIVE FEEDBACK');
  await page.getByRole('radio', { name: '4 stars' }).click();
  const response = page.getByLabel('Type response');
  await response.click();
  await page.keyboard.type('More sizes\nand colors', { delay: 20 });
  assert.equal(await response.inputValue(), 'More sizes\nand colors');
  await tap(page, 'SUBMIT');
  await see(page, 'Thanks for your feedback!');
});

test('the tiers follow the mouse and the finger, and rest with one in the middle', async () => {
  const page = await openProgramme();
  const isInMiddle = async (tier: string) => {
    const { x, width } = (await page.getByText(tier, { exact: true }).boundingBox())!;
    return x > 40 && x + width < 335;
  };
  const head = page.getByText('YOUR TIER');
  await head.scrollIntoViewIfNeeded();
  const { y } = (await head.boundingBox())!;
  await readUntil(() => isInMiddle('Silver'), Boolean);

  await page.mouse.move(300, y);
  await page.mouse.down();
  await page.mouse.move(150, y, { steps: 5 });
  await page.mouse.up();
  await readUntil(() => isInMiddle('Gold'), Boolean);
});
