import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { openShop, readUntil } from './shop.ts';
import { findButton, passOnboarding, reload, tap } from './shopper.ts';

const shop = openShop();

/** A shop with something in every bag. */
async function open(locale: string) {
  await shop.control('POST', 'reset', { scenario: 'filled-bag' });
  const page = await shop.open({ context: await shop.newLaptop({ locale }) });
  await passOnboarding(page);
  return page;
}

/** A guest in front of an empty address. */
async function openAddress(locale: string) {
  const page = await open(locale);
  await goToAddress(page, locale);
  return page;
}

async function goToAddress(page: Page, locale: string) {
  await tap(page, /^\d+\s*bag$/);
  await tap(page, /^CHECKOUT/);
  await tap(page, 'CONTINUE AS A GUEST');
  if (locale === 'en-US') await tap(page, /SHIPPING ADDRESS/);
  await page.getByLabel('First Name*').waitFor();
}

async function slowDown(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
}

/** As Safari's Tab key does, unless they have a `tabindex`. */
const passByButtons = (page: Page) =>
  page.evaluate(() => {
    const pass = () =>
      document
        .querySelectorAll<HTMLElement>('button:not([tabindex])')
        .forEach(button => (button.tabIndex = -1));
    new MutationObserver(pass).observe(document.body, { childList: true, subtree: true });
    pass();
  });

const EMAIL = 'ann@mirelka.example';
const PHONE = '5550100';

const FORMS = [
  { locale: 'en-US', state: 'w', place: ['WA', 'US'], contact: [EMAIL, PHONE], isSafari: true },
  { locale: 'en-CA', state: 'nova scotia', place: ['NS', 'CA'], contact: [PHONE, EMAIL] },
  { locale: 'en-GB', state: 'Kent', place: ['Kent', 'United Kingdom'], contact: [PHONE, EMAIL] },
];

for (const { locale, state, place, contact, isSafari } of FORMS) {
  test(`what is typed into an address without a look at it stands where it belongs (${locale})`, async () => {
    const page = await openAddress(locale);
    await page.getByLabel('First Name*').click();
    if (isSafari) await passByButtons(page);
    // No window opens as quickly as the next key is pressed.
    await slowDown(page);
    const type = (text: string) => page.keyboard.type(text, { delay: 20 });
    const typeRow = async (...texts: string[]) => {
      for (const text of texts) {
        await type(text);
        await page.keyboard.press('Tab');
      }
    };

    await typeRow('Ann', 'Lee');
    await type('12 elm');
    await page.keyboard.press('Escape');
    await type('350 fifth');
    await page.keyboard.press('Shift+Tab');
    await typeRow('Leigh');
    await page.keyboard.press('Tab');
    const rest = ['Flat 7', 'A1B 2C3', 'Springfield'];
    await typeRow(...rest, state, ...contact);

    const fields = page.locator('input').locator('visible=true');
    const readTexts = () => fields.evaluateAll(all => (all as HTMLInputElement[]).map(({ value }) => value));
    assert.deepEqual(await readTexts(), ['Ann', 'Leigh', '350 fifth', ...rest, ...place, ...contact]);

    await page.getByLabel('First Name*').selectText();
    const corrected = ['Bob', 'Ray', '12 elm', 'Unit 9'];
    for (const text of corrected) {
      await type(text);
      await page.keyboard.press('Enter');
    }
    assert.deepEqual((await readTexts()).slice(0, corrected.length), corrected);
  });
}

test('an address that is being typed is still there after a reload', async () => {
  const page = await openAddress('en-CA');
  await page.getByLabel('First Name*').click();
  await page.keyboard.type('Ann');
  await page.keyboard.press('Tab');
  await reload(page);
  await goToAddress(page, 'en-CA');
  assert.equal(await page.getByLabel('First Name*').inputValue(), 'Ann');
});

test('keys that choose Chinese characters for a street do nothing else', async () => {
  const page = await openAddress('en-CA');
  const errors: Error[] = [];
  page.on('pageerror', error => errors.push(error));
  await tap(page, /^Street Address/);
  const field = await page.locator('[placeholder="Start typing to search..."]:focus').elementHandle();
  const session = await page.context().newCDPSession(page);
  const compose = (text: string) =>
    session.send('Input.imeSetComposition', { text, selectionStart: 0, selectionEnd: 0 });

  await compose('bei');
  await findButton(page, 'bei').waitFor();
  await page.keyboard.press('ArrowDown');
  await page.keyboard.down('Escape');
  await compose('');
  await page.keyboard.up('Escape');
  await page.keyboard.type('12 elm');
  // As Safari tells of it.
  await field!.dispatchEvent('keydown', { key: 'Enter', keyCode: 229 });
  // What a browser sends as it fills in a field has no key.
  await field!.evaluate(element => element.dispatchEvent(new Event('keydown', { bubbles: true })));
  await page.keyboard.type(' st');
  assert.equal(await field!.inputValue(), '12 elm st');
  assert.deepEqual(errors, []);
});

test('keys go on where arrows and the mouse have led', async () => {
  const page = await openAddress('en-CA');
  await findButton(page, /^Street Address/).click();
  await page.keyboard.type('350 fifth');
  const suggestion = findButton(page, /^350 Fifth, Toronto/);
  await suggestion.waitFor();
  await page.keyboard.press('ArrowDown');
  assert.equal(await suggestion.evaluate(element => getComputedStyle(element).outlineStyle), 'solid');
  await page.keyboard.type(' avenue');
  await page.keyboard.press('Tab');
  await findButton(page, 'Street Address*, 350 fifth avenue').waitFor();

  await findButton(page, /^State/).click();
  await page.getByText('British Columbia').click();
  await page.getByRole('slider', { name: 'State*' }).and(page.locator(':focus')).waitFor();
  await page.keyboard.press('Enter');
  await findButton(page, 'State*, BC').waitFor();
});

test('a message that comes up by itself waits until nobody is typing', async () => {
  const page = await openAddress('en-CA');
  // Too late for whoever takes a suggestion by key and goes on.
  await shop.control('POST', 'rules', { path: '*/places/*', method: 'GET', status: 500, delay: 500 });
  await findButton(page, /^Street Address/).click();
  await page.keyboard.type('350 fifth');
  await findButton(page, /^350 Fifth, Toronto/).waitFor();
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('Tab');
  await page.keyboard.type('Flat 7 on the left', { delay: 60 });
  await page.getByText('We could not parse the address').waitFor();
  assert.equal(await page.getByLabel('Apt/Suite').inputValue(), 'Flat 7 on the left');
});

test('mouse wheel and keys scroll the shop wherever the mouse is, and before a click', async () => {
  const page = await open('en-US');
  const banner = page.getByText('SEE THE COLLECTION').first();
  const readPlace = async () => Math.round((await banner.boundingBox())!.y);
  await banner.waitFor();
  const start = await readPlace();
  await page.keyboard.press('PageDown');
  await readUntil(readPlace, place => place < start - 400);
  await page.keyboard.press('Home');
  await readUntil(readPlace, place => place === start);
  await page.mouse.move(100, 300);
  await page.mouse.wheel(0, 200);
  await readUntil(readPlace, place => place === start - 200);
});

test('a form scrolls beside a field that stands in the middle, and as far as quick presses want', async () => {
  const page = await openAddress('en-CA');
  const readTop = async () => (await page.getByLabel('First Name*').boundingBox())!.y;
  const start = await readTop();
  const seeAt = (place: number) => readUntil(readTop, top => Math.abs(top - place) < 1);
  await page.mouse.move(100, 300);
  await page.mouse.wheel(0, 100);
  await seeAt(start - 100);
  for (let presses = 0; presses < 5; presses++) await page.keyboard.press('ArrowDown');
  await seeAt(start - 300);
});
