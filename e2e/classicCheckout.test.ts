/*
 * Takes a guest through the checkout that leads from address to shipping to payment in separate
 * steps, once in Canada and once in China. The locale of the browser decides which of the two the
 * shop starts with, and each test begins with a reset that fills the bag. The tests step back and
 * forth between the screens and end by counting the charges that the platform was asked for.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { openShop } from './shop.ts';
import {
  fillCard,
  findButton,
  passChineseOnboarding,
  passOnboarding,
  payOnPage,
  see,
  tap,
  waitForWebPage,
} from './shopper.ts';

const shop = openShop();

const choose = (page: Page, name: RegExp) => page.getByRole('radio', { name }).click();

async function open(locale: string) {
  await shop.control('POST', 'reset', { scenario: 'filled-bag' });
  return shop.open({ locale });
}

type Sent = { method: string; path: string };

/**
 * Counts attempts, whatever became of them, because it looks at requests and not at answers.
 */
async function countCharges() {
  const requests = (await shop.control('GET', 'requests')) as Sent[];
  return requests.filter(({ method, path }) => method === 'POST' && path.endsWith('/charges')).length;
}

test('a guest in Canada goes back and forth, is refused a card, and pays by PayPal', async () => {
  const page = await open('en-CA');
  await passOnboarding(page);
  await tap(page, /^\d+\s*bag$/);
  await tap(page, /^CHECKOUT/);
  await tap(page, 'CONTINUE AS A GUEST');

  await page.getByLabel('First Name*').fill('Ann');
  await page.getByLabel('Last Name*').fill('Lee');
  await tap(page, /^Street Address/);
  await page.getByPlaceholder('Start typing to search...').fill('5 king');
  await tap(page, /^5 King, Toronto/);
  // The chosen suggestion must be in the form before the next fields are filled.
  await findButton(page, /^Street Address.*5 King/).waitFor();
  await page.getByLabel('Phone*').fill('416 555 0100');
  await page.getByLabel('Email*').fill('ann@mirelka.example');
  await tap(page, 'CONTINUE TO SHIPPING OPTIONS');

  await choose(page, /^Express/);
  await page.goBack();
  // Types at a person's pace: seven characters at 80 ms each take about half a second, so the form
  // has to cope with changes while the typing goes on.
  await page.getByLabel('Apt/Suite').pressSequentially('Flat 12', { delay: 80 });
  await tap(page, 'CONTINUE TO SHIPPING OPTIONS');
  // The choice of Express has to survive the changed address.
  await page.getByRole('radio', { name: /^Express/, checked: true }).waitFor();
  await tap(page, 'CONTINUE TO PAYMENT OPTIONS');
  await tap(page, 'Credit or Debit Card');
  // The card is accepted by the form and refused only when the order is charged.
  await fillCard(page, '4000 0000 0000 0002');
  await tap(page, 'SUBMIT');
  await tap(page, 'PLACE ORDER');
  await see(page, 'Error Charging Order');
  await tap(page, 'OKAY');

  await see(page, 'CHOOSE ANOTHER PAYMENT METHOD');
  await tap(page, 'go back');
  await tap(page, 'CONTINUE TO PAYMENT OPTIONS');
  await tap(page, 'PayPal');
  await tap(page, 'AUTHORIZE PAYMENT WITH PAYPAL');
  await waitForWebPage(page);
  // The browser's button closes the provider's page, and leads back from the review as the arrow does.
  await page.goBack();
  // The trial click waits until the provider's page no longer covers the button, before the next
  // step back.
  await findButton(page, 'AUTHORIZE PAYMENT WITH PAYPAL').click({ trial: true });
  await page.goBack();
  await tap(page, 'CONTINUE TO PAYMENT OPTIONS');
  await tap(page, 'PayPal');
  await tap(page, 'AUTHORIZE PAYMENT WITH PAYPAL');
  await payOnPage(page);
  await see(page, 'Thank you for your order!');
  await see(page, /ann@mirelka\.example/);
  // One charge for the refused card, one for the PayPal page that was left, and one for the
  // payment that went through.
  assert.equal(await countCharges(), 3);
  await page.goBack();
  await tap(page, 'CONTINUE SHOPPING');
  await findButton(page, /^0?\s*bag$/).waitFor();
});

test('an order in China is paid by Alipay', async () => {
  const page = await open('zh-CN');
  await passChineseOnboarding(page);
  await tap(page, /^\d+\s*大车$/);
  await tap(page, /^结帐/);
  await tap(page, '继续作为客户');

  const focused = page.locator(':focus');
  // No province is called so.
  await findButton(page, /^省\*/).press('x');
  await page.keyboard.press('Tab');
  // Tab must reach the city although the key before it has chosen no province.
  await findButton(page, /^市\*/).and(focused).waitFor();
  await tap(page, /^省\*/);
  await tap(page, '完成');
  // The cities follow by themselves.
  await findButton(page, '省*, 北京').waitFor();
  // The focus has to have moved on to the choice of city by itself; Tab then accepts what it
  // offers.
  await page.getByRole('slider', { name: '市*' }).and(focused).press('Tab');
  await findButton(page, '市*, 东城').waitFor();
  // Filled only if the focus is already here, which checks that the city leads on to the street.
  await page.getByLabel('街道门牌*').and(focused).fill('人民路100号');
  await page.getByLabel('邮政编码*').fill('100000');
  await page.getByLabel('姓*', { exact: true }).fill('李');
  await page.getByLabel('名*', { exact: true }).fill('安');
  await page.getByLabel('电子邮件*').fill('an@mirelka.example');
  await page.getByLabel('电话*').fill('13800138000');
  await tap(page, '计算运输成本');

  await tap(page, '继续付款选项');
  await tap(page, '支付宝');
  // The family name comes first and without a space, although the two were entered in separate
  // fields.
  await see(page, '收货人: 李安');
  await tap(page, /^用.*付款$/);
  // The provider tells the platform later than the shopper.
  const late = { overlay: true, body: { status: 'Processing' }, times: 1 };
  // With times: 1 the rule holds for a single request, so the first look at the charge says
  // 'Processing' and the shop has to ask again.
  await shop.control('POST', 'rules', { path: '/checkout/v1/orders/*/charges/*', ...late });
  await payOnPage(page, '立即付款');
  await see(page, '感谢您的购买!');
  // Asking again about the charge must not create a second one.
  assert.equal(await countCharges(), 1);
});
