/*
 * Buys bags in a sandboxed shop and disturbs the purchase on the way: by leaving the payment page,
 * pressing on, working in other tabs, or closing the app. Most helpers build on one another, from
 * a shop with filled bags to a member's bag and on to an open payment page, each starting with a
 * reset. Rules sent through shop.control delay chosen platform calls to hold open a moment that
 * would otherwise pass too fast. The platform's list of requests then shows what was really
 * charged, and in which order.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { SAMPLE_MEMBER } from '../sandbox/control/sampleData.ts';
import { openShop, PHONE, readUntil } from './shop.ts';
import {
  declineRating,
  fillCard,
  findButton,
  logIn,
  passOnboarding,
  payOnPage,
  reload,
  see,
  tap,
  waitForWebPage,
} from './shopper.ts';

const shop = openShop();

const openTab = (page: Page, name: string) => page.getByLabel(name, { exact: true }).click();
/**
 * Matches any count, including 0, so it also opens a bag that has been emptied.
 */
const openBag = (page: Page) => tap(page, /^\d+\s*bag$/);

/** With something in every bag. */
async function openFullShop() {
  // The reset comes before the page opens, so the app starts with the filled bag and not with what
  // an earlier test left.
  await shop.control('POST', 'reset', { scenario: 'filled-bag' });
  const page = await shop.open();
  await passOnboarding(page);
  return page;
}

/** A member in front of a full bag. */
async function openMemberBag() {
  const page = await openFullShop();
  await openTab(page, 'AccountScreen');
  await logIn(page, SAMPLE_MEMBER);
  await openBag(page);
  return page;
}

test('a member buys the bag with two presses, and nothing leads back to the paid order', async () => {
  const page = await openMemberBag();
  await tap(page, /^CHECKOUT/);
  await tap(page, 'PLACE ORDER');
  await see(page, 'Thank you for your order!');
  await declineRating(page);
  // The step back must not reach the checkout again, so the thanks are expected once more.
  await page.goBack();
  await see(page, 'Thank you for your order!');
  await tap(page, 'CONTINUE SHOPPING');
  await page
    .getByRole('button', { name: /^0?\s*bag$/ })
    .first()
    .waitFor();
  const requests = (await shop.control('GET', 'requests')) as { method: string; path: string }[];
  // Counts only the requests that create a charge, not those that ask about one.
  const charges = requests.filter(({ method, path }) => method === 'POST' && path.endsWith('/charges'));
  assert.equal(charges.length, 1);
});

test('an enlarged page on a laptop has room for the steps above the total', async () => {
  const page = await openMemberBag();
  await tap(page, /^CHECKOUT/);
  await see(page, '**** 1111');
  // Enlarging a page leaves fewer CSS pixels for it, which a small viewport imitates.
  await page.setViewportSize({ width: 683, height: 320 });
  // At first it takes no press.
  await page.getByText('PLACE ORDER').click({ trial: true });
  for (const name of [/SHIPPING ADDRESS/, /^TOTAL/i, 'PLACE ORDER']) {
    const middle = page.getByText(name).locator('visible=true').last();
    // Asks which element lies at the middle of the text. At x 100, y 250 with 200 by 40 pixels,
    // that is the point 200, 270. Something on top gives another element and a point outside the
    // window gives null, and contains is false for both.
    const isInSight = await middle.evaluate(element => {
      const { x, y, width, height } = element.getBoundingClientRect();
      return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
    });
    assert.ok(isInSight, String(name));
  }
});

/**
 * Ends in the checkout without ordering, so a test can still do something before the press on
 * PLACE ORDER.
 */
async function choosePayment(page: Page, method: string) {
  await tap(page, /PAYMENT DETAILS/);
  await page.getByRole('radio', { name: method }).click();
  await tap(page, 'SAVE & CONTINUE');
}

async function payWith(page: Page, method: string) {
  await choosePayment(page, method);
  await tap(page, 'PLACE ORDER');
}

/** A member in front of PayPal's page. */
async function openPaymentPage(size = PHONE) {
  const page = await openMemberBag();
  await page.setViewportSize(size);
  await tap(page, /^CHECKOUT/);
  await see(page, '**** 1111');
  await payWith(page, 'PayPal');
  await page.frameLocator('iframe').getByText('Pay now').waitFor();
  return page;
}

/** The welcome to the loyalty programme waits for a start at which no order is left to thank for. */
const closeWelcome = (page: Page) => tap(page, 'Start Shopping');

/** It begins without the welcome, because a payment is running. */
async function openOtherTab(page: Page) {
  // The same context means shared storage and cookies, so the second tab belongs to the same
  // member.
  const other = await shop.open({ context: page.context() });
  await openTab(other, 'AccountScreen');
  return other;
}

test('a payment page that is left charges nothing, and the bag is bought in another way', async () => {
  const page = await openPaymentPage();
  // By the time that the platform has told of the charge, another press on the same buttons counts.
  await shop.control('POST', 'rules', { path: '/checkout/v1/orders/*/charges/*', delay: 600 });
  // The page closes, and the shopper stays in the checkout.
  await page.goBack();

  await payWith(page, 'Klarna');
  await payOnPage(page);
  await see(page, 'Thank you for your order!');
  // The thanks must name the second method, not the one that was abandoned.
  await see(page, 'Klarna');
  await declineRating(page);

  // The browser has forgotten some of its steps with the pages in the frame.
  await tap(page, 'CONTINUE SHOPPING');
  await openTab(page, 'ShopScreen');
  await tap(page, 'Jordan');
  await page.getByTestId('product-tile-0').locator('visible=true').click();
  await see(page, 'Tap Image to Zoom');
  await openBag(page);
  await see(page, 'Your Shopping Cart is Empty');
  // Leads from the bag to the product it was opened from, which shows that the history is in step
  // again after the payment.
  await page.goBack();
  await see(page, 'Tap Image to Zoom');
});

test('whoever goes on pressing while the payment page slides in pays nothing there', async () => {
  const page = await openMemberBag();
  await tap(page, /^CHECKOUT/);
  await see(page, '**** 1111');
  await choosePayment(page, 'PayPal');
  // Waits without pressing until the button rests uncovered, so that the box read next is its
  // final place.
  await findButton(page, 'PLACE ORDER').click({ trial: true });
  const { x, y, width, height } = (await findButton(page, 'PLACE ORDER').boundingBox())!;

  let isOpen = false;
  // Not awaited here: the flag turns true while the loop below is clicking, and that ends it.
  const opening = waitForWebPage(page).then(() => (isOpen = true));
  // The mouse presses a point, whatever lies there, whereas a locator would wait for its own
  // button. The later presses can thus land on the page that slides in.
  while (!isOpen) await page.mouse.click(x + width / 2, y + height / 2);
  await opening;
  // This still has to find an unpaid page, which it would not if one of the presses had paid.
  await payOnPage(page);
  await see(page, 'Thank you for your order!');
});

test('a window that is too low for the shop scrolls, and so does a payment page in it', async () => {
  const page = await openPaymentPage({ width: 341, height: 160 });
  await waitForWebPage(page);
  await page.mouse.move(170, 100);
  // Returns the positions of the window and of the page in the frame. Reading the latter works
  // only because both have the same origin.
  const scroll = async (distance: number) => {
    await page.mouse.wheel(0, distance);
    return page.evaluate(() => [scrollY, document.querySelector('iframe')!.contentWindow!.scrollY] as const);
  };
  // The wheel has to move both. A window 160 pixels high that scrolls by 160 holds a shop of at
  // least 320.
  await readUntil(
    () => scroll(100),
    ([inWindow, inPage]) => inWindow === 160 && inPage > 100,
  );
  // Scrolling up must bring both back to their very start.
  await readUntil(
    () => scroll(-100),
    ([inWindow, inPage]) => inWindow === 0 && inPage === 0,
  );
});

test('a payment page is paid by keyboard alone', async () => {
  const page = await openPaymentPage();
  await page.getByRole('dialog').getByRole('button').focus();
  // A single Tab leads from the dialog's own button into the frame, onto the button that pays.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await see(page, 'Thank you for your order!');
});

test('a region that is chosen in another tab waits until the payment is over', async () => {
  const page = await openPaymentPage();
  const other = await openOtherTab(page);
  await tap(other, 'REGION');
  await other.getByText('REGION / CURRENCY').click();
  await other.getByText('Canada - CAD$').click();
  await tap(other, 'SAVE');
  await tap(other, 'Confirm');
  // The other tab has already moved to the new region, while the first one is still in its
  // payment.
  await see(other, 'New Arrivals');

  await payOnPage(page);
  await see(page, 'Thank you for your order!');
  await declineRating(page);
  // The wait is set up before the press that causes the reload, or the event could be missed.
  const restart = page.waitForEvent('load');
  await tap(page, 'CONTINUE SHOPPING');
  await restart;
  await closeWelcome(page);
  await openTab(page, 'AccountScreen');
  await tap(page, 'REGION');
  // The region chosen in the other tab has taken effect here after the restart.
  await see(page, 'Canada');
});

test('what is being taken out of the bag in another tab is not sold', async () => {
  const page = await openMemberBag();
  await tap(page, /^CHECKOUT/);
  await see(page, '**** 1111');
  const other = await shop.open({ context: page.context() });
  await closeWelcome(other);
  await openBag(other);
  // The delay keeps the removal unanswered for three seconds, the span in which the order is
  // placed.
  await shop.control('POST', 'rules', { path: '/commerce/v1/bags/*/items/*', delay: 3000 });
  const removal = other.waitForRequest(request => request.url().includes('/items/'));
  await other.getByRole('button', { name: 'Remove', exact: true }).first().click();
  // Waits for the request to be sent, not for its answer.
  await removal;

  await tap(page, 'PLACE ORDER');
  await see(page, 'Your Shopping Cart Has Changed');
  const requests = (await shop.control('GET', 'requests')) as { path: string }[];
  // A warning alone would not do: no charge may have been requested either.
  assert.ok(!requests.some(({ path }) => path.endsWith('/charges')));
});

test('a member who logs out in another tab on the way through a payment page is thanked all the same', async () => {
  const page = await openPaymentPage();
  const other = await openOtherTab(page);
  await tap(other, 'LOG OUT');
  await tap(other, 'Yes');
  await see(other, 'LOG IN / CREATE ACCOUNT');

  await payOnPage(page);
  await see(page, 'Thank you for your order!');
  // The order keeps the member's email, although the login it was made with is gone.
  await see(page, SAMPLE_MEMBER.email);
});

test('a payment that went through while the app was closed is told at the next start', async () => {
  const page = await openPaymentPage();
  // The address has to be read now, because the frame disappears with the page.
  const paymentPage = await page.locator('iframe').getAttribute('src');
  await page.goto('about:blank');
  // Pays from outside the browser, with no app running to notice. The redirect that may follow is
  // not needed, so it isn't pursued.
  await fetch(`${paymentPage}/pay`, { method: 'POST', redirect: 'manual' });
  await page.goto(shop.address);
  await see(page, 'Thank you for your order!');
});

test('whoever closes the app before the thanks are read is thanked at the next start, once', async () => {
  const page = await openMemberBag();
  await tap(page, /^CHECKOUT/);
  await see(page, '**** 1111');
  const charge = page.waitForResponse(response => response.url().endsWith('/charges'));
  await tap(page, 'PLACE ORDER');
  // From here on the order is charged, and leaving at once gives the shopper no time to read the
  // thanks.
  await charge;
  await page.goto(shop.address);
  await see(page, 'Thank you for your order!');
  await declineRating(page);
  await reload(page);
  await closeWelcome(page);
  await openBag(page);
  await see(page, 'Your Shopping Cart is Empty');
  // count does not wait, so it comes after the bag has been seen, when the start is over.
  assert.equal(await page.getByText('Thank you for your order!').count(), 0);
});

test('a guest who logs in on the way to the checkout orders the bag when it has arrived in the account', async () => {
  const page = await openFullShop();
  await openBag(page);
  const merge = '/commerce/v1/bags/*/merge/*';
  // Slows down the merging of the guest's bag into the account, so that the checkout is reached
  // before the pieces are.
  await shop.control('POST', 'rules', { method: 'POST', path: merge, delay: 2000 });
  await tap(page, /^CHECKOUT/);
  await page.getByLabel('Email', { exact: true }).fill(SAMPLE_MEMBER.email);
  await page.getByLabel('Password', { exact: true }).fill(SAMPLE_MEMBER.password);
  await tap(page, 'LOG IN');
  await see(page, 'Your Shopping Cart Has Changed');
  await tap(page, 'OKAY');
  await see(page, '**** 1111');
  await tap(page, 'PLACE ORDER');
  await see(page, 'Thank you for your order!');
  const requests = (await shop.control('GET', 'requests')) as { method: string; path: string }[];
  // Reduces each path to one word: '/bags/7/merge/9' gives 'bags', '/orders' gives 'orders', and
  // '/orders/5/charges' gives 'charges', since 'orders' counts only at the end. Other paths give
  // nothing.
  const steps = requests
    .filter(({ method }) => method === 'POST')
    .flatMap(({ path }) => path.match(/bags(?=.*merge)|orders$|charges$/) ?? []);
  // The order of the list is the point: the merge must come before the order, and the order before
  // its charge.
  assert.deepEqual(steps, ['bags', 'orders', 'charges']);
});

test('a guest types an address and a card, and finds the address again after a reload', async () => {
  const page = await openFullShop();
  const checkOut = async () => {
    await openBag(page);
    await tap(page, /^CHECKOUT/);
    await tap(page, 'CONTINUE AS A GUEST');
  };
  // Enter moves to the next field, so consecutive calls fill consecutive fields.
  const type = async (text: string) => {
    await page.keyboard.type(text);
    await page.keyboard.press('Enter');
  };

  await checkOut();
  await tap(page, /SHIPPING ADDRESS/);
  await page.getByLabel('First Name*').click();
  await type('Ann');
  await type('Lee');
  await page.getByPlaceholder('Start typing to search...').fill('350 fifth');
  await tap(page, /^350 Fifth, New York/);
  // Requires one element to have both the label and the focus, so a wrong jump between fields
  // fails here.
  const seeFocus = (label: string | RegExp) => page.getByLabel(label).and(page.locator(':focus')).waitFor();
  await seeFocus(/^Street Address 2/);
  // The state has been filled in from the chosen suggestion, and its button carries the value in
  // its name.
  await findButton(page, 'State*, NY').waitFor();
  await page.getByLabel('City*').press('Enter');
  await seeFocus('State*');
  await page.keyboard.press('Enter');
  await seeFocus('Email*');
  await type('ann@mirelka.example');
  await type('(555) 010-0100');
  await see(page, /^Economy/);

  await reload(page);
  await checkOut();
  // Found without typing, so the address was kept across the reload.
  await see(page, '350 Fifth');
  await tap(page, /PAYMENT DETAILS/);
  await tap(page, 'Add Card');
  await fillCard(page);
  await tap(page, 'SAVE CARD');
  await see(page, '**** 1111');
  await tap(page, 'SAVE & CONTINUE');
  await tap(page, 'PLACE ORDER');
  await see(page, 'Thank you for your order!');
  await see(page, /ann@mirelka\.example/);
});
