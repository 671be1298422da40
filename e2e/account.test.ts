/*
 * Walks a browser through the account side of the shop: registering, logging in and out, changing
 * phone number and password, following an order, and switching region and language. The tests
 * share one shop, and those that need an existing member start with a reset through shop.control,
 * which hands back that member's email and password. Helpers find controls by their accessible
 * names, and waits for a text or a button separate steps that depend on each other. One helper
 * bypasses the browser and talks to the platform directly, so that something can happen to the
 * account behind the page's back.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { openShop, readUntil } from './shop.ts';
import { logIn, passOnboarding, reload, search } from './shopper.ts';
import type { Member } from './shopper.ts';

const shop = openShop();

/**
 * Playwright refuses to click a locator that matches several elements, so the last one in the
 * document is taken. The exact name keeps 'LOG IN' apart from 'LOG IN / CREATE ACCOUNT'.
 */
const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();
const seeButton = (page: Page, name: RegExp) => page.getByRole('button', { name }).first().waitFor();
const openTab = (page: Page, name: string) => page.getByLabel(name, { exact: true }).click();

/**
 * Labels are matched exactly, because 'Password*' would otherwise also find 'Confirm Password*'.
 * The fields are filled in the order in which the object lists them.
 */
async function fill(page: Page, texts: Record<string, string>) {
  for (const [label, text] of Object.entries(texts)) {
    await page.getByLabel(label, { exact: true }).fill(text);
  }
}

async function enter(page: Page) {
  await passOnboarding(page);
  await openTab(page, 'AccountScreen');
}

/** With the form for a new account. */
async function register(page: Page, { email, password }: Member) {
  await fill(page, { 'First Name*': 'Ann', 'Last Name*': 'Lee', 'Email*': email });
  await fill(page, { 'Password*': password, 'Confirm Password*': password });
  await tap(page, 'REGISTER');
  // The name typed above appears once the registration is through, so callers can go on as the new
  // member.
  await page.getByText('Ann Lee').waitFor();
}

/** One product goes into the bag, another gets a heart. */
async function fillBagAndFavorites(page: Page) {
  await search(page, 'jordan');
  await page.getByTestId('product-tile-0').waitFor();
  // This heart is the first on the page, while the piece for the bag comes from the second tile,
  // so the two counts come from different products.
  await page.getByRole('button', { name: 'Move to Favorites' }).first().click();
  await seeButton(page, /^1\s*Favorites$/);

  await page.getByTestId('product-tile-1').click();
  // The first press brings up the sizes; after the choice, the same button puts the piece into the
  // bag.
  await tap(page, 'ADD TO CART');
  await page.getByTestId('select-size-list-item-0').click();
  await tap(page, 'ADD TO CART');
  await tap(page, 'VIEW CART (1)');
  await page.getByText('Shopping Cart (1)').waitFor();
}

/**
 * Without favourites the button carries no number, but an empty bag shows a zero. A count of 0
 * therefore gives ^\s*Favorites$ and ^0\s*bag$, and a count of 1 gives ^1\s*Favorites$ and
 * ^1\s*bag$.
 */
const seeBagAndFavorites = async (page: Page, count: number) => {
  await seeButton(page, new RegExp(`^${count || ''}\\s*Favorites$`));
  await seeButton(page, new RegExp(`^${count}\\s*bag$`));
};

/** Calls the platform as another device would. */
async function call(path: string, { token, body }: { token?: string; body?: object } = {}) {
  // A body turns the call into a POST. Without one, JSON.stringify returns undefined and the GET
  // goes out bare, as fetch requires.
  const response = await fetch(`${shop.address}/platform${path}`, {
    method: body ? 'POST' : 'GET',
    headers: { 'content-type': 'application/json', 'x-api-key': 'key', authorization: `Bearer ${token}` },
    body: JSON.stringify(body),
  });
  // A refusal does not throw: its status arrives as ok beside the fields of the answer, which has
  // to be JSON in either case. The wait at the end of changePassword relies on that.
  return { ok: response.ok, ...((await response.json()) as { accessToken: string; id: number }) };
}

/** Changes the password elsewhere, and waits until no token is left that was got with the old one. */
async function changePassword({ email: username, password: oldPassword }: Member, newPassword: string) {
  const getToken = async (password: string) => {
    const body = { grantType: 'password', username, password };
    return (await call('/authentication/v1/tokens', { body })).accessToken;
  };
  // This token has to be fetched while the old password still holds, because it authorises the
  // change below.
  const token = await getToken(oldPassword);
  const { id: userId } = await call('/account/v1/users/me', { token });
  const body = { userId, username, oldPassword, newPassword };
  await call('/api/legacy/v1/account/password/change', { token, body });

  // This token is younger than those got with the old password. With equal lifetimes, they have
  // run out too by the time that this one is refused.
  const newest = await getToken(newPassword);
  await readUntil(
    () => call('/account/v1/users/me', { token: newest }),
    ({ ok }) => !ok,
  );
}

test('a guest who registers keeps bag and favourites, and finds them again after a logout', async () => {
  const page = await shop.open();
  await enter(page);
  await fillBagAndFavorites(page);
  // The way led from the search results to a product and on to the bag, and these steps are taken
  // back before the tab is pressed.
  await page.goBack();
  await page.goBack();
  await page.goBack();
  await openTab(page, 'AccountScreen');

  await tap(page, 'LOG IN / CREATE ACCOUNT');
  await tap(page, 'CREATE AN ACCOUNT');
  const member = { email: 'ann@shop.example', password: 'Secret-12' };
  await register(page, member);
  // What was collected as a guest has to be there under the new account.
  await seeBagAndFavorites(page, 1);

  await tap(page, 'LOG OUT');
  await tap(page, 'Yes');
  // The counts drop to zero for the guest who remains, so the ones seen after the login must have
  // come from the account.
  await seeBagAndFavorites(page, 0);
  await logIn(page, member);
  await seeBagAndFavorites(page, 1);
});

test('at a desk the keys alone register and log in, also where the first attempt is refused', async () => {
  const { member } = (await shop.control('POST', 'reset', {})) as { member: Member };
  const page = await shop.open({ context: await shop.newLaptop() });
  await enter(page);
  const { keyboard } = page;
  // Puts the focus on the first field only; Tab leads to each further one, and Enter ends the
  // input. Five texts thus take four Tabs and one Enter, which also checks the order of the
  // fields.
  const typeInto = async (label: string, ...texts: string[]) => {
    await page.getByLabel(label, { exact: true }).focus();
    for (const [index, text] of texts.entries()) {
      if (index > 0) await keyboard.press('Tab');
      await keyboard.type(text);
    }
    await keyboard.press('Enter');
  };

  await tap(page, 'LOG IN / CREATE ACCOUNT');
  await tap(page, 'CREATE AN ACCOUNT');
  // The last two texts differ on purpose, to get the first refusal. The email belongs to the
  // existing member, which causes the second one.
  await typeInto('First Name*', 'Ann', 'Lee', member.email, 'Secret-12', 'Secret-21');
  await page.getByText('Passwords do not match').waitFor();
  // No field is chosen here. The text matches the password only if the focus is in the
  // confirmation and the old entry is replaced, not added to.
  await keyboard.type('Secret-12');
  // Enter counts only once the form accepts the corrected entry, so the test waits for the enabled
  // button.
  await page.getByRole('button', { name: 'REGISTER', disabled: false }).waitFor();
  await keyboard.press('Enter');
  await page.getByText('An account with this email address already exists.').waitFor();
  // Keys go to whatever has the focus, so typing waits until an input has it again.
  await page.locator('input:focus').waitFor();
  await keyboard.type('ann@shop.example');
  // Enter moves on from the email to the password, then to its confirmation, and the third one
  // sends the form.
  for (let field = 0; field < 3; field += 1) await keyboard.press('Enter');
  await page.getByText('Ann Lee').waitFor();
  await tap(page, 'LOG OUT');
  await tap(page, 'Yes');

  await tap(page, 'LOG IN / CREATE ACCOUNT');
  // The account was registered with 'Secret-12', so this password is refused, and the right one is
  // then typed without choosing the field again.
  await typeInto('Email', 'ann@shop.example', 'Secret-21');
  await page.getByText('Your email or password is incorrect').waitFor();
  await keyboard.type('Secret-12');
  await keyboard.press('Enter');
  await page.getByText('ann@shop.example').waitFor();
});

test('at a desk the keys alone change phone number and password, also after a wrong one', async () => {
  const { member } = (await shop.control('POST', 'reset', {})) as { member: Member };
  const page = await shop.open({ context: await shop.newLaptop() });
  await enter(page);
  await logIn(page, member);
  await page.getByText(member.email).click();
  // Selecting the text also focuses the field, and the number typed next replaces the old one.
  await page.getByLabel('Phone', { exact: true }).selectText();
  const { keyboard } = page;
  await keyboard.type('2125550199');
  await keyboard.press('Enter');
  // The Enter before has moved the focus to the new password, and the next one moves it to the
  // confirmation.
  await keyboard.type('Boots-2025');
  await keyboard.press('Enter');
  await keyboard.type('Boots-2025');
  await page.getByRole('button', { name: 'SUBMIT', disabled: false }).waitFor();
  await keyboard.press('Enter');
  await page.getByText('Please Confirm').waitFor();
  // The dialog asks for the current password, and this is not the member's.
  await keyboard.type('Slippers-1');
  await keyboard.press('Enter');
  await page.getByText('The current password is not correct.').waitFor();
  // The keys below go to the focused element, so they wait until a button has the focus.
  await page.locator('button:focus').waitFor();
  await keyboard.type(member.password);
  await keyboard.press('Enter');
  await page.getByText('Your details have been updated. Password successfully changed').waitFor();
});

test('a password that was changed elsewhere is told, and leads to a new login', async () => {
  // Short-lived tokens keep the wait in changePassword brief.
  const { member } = (await shop.control('POST', 'reset', { tokenSeconds: 1 })) as { member: Member };
  const page = await shop.open();
  await enter(page);
  await logIn(page, member);
  await changePassword(member, 'Boots-2025');
  // By now the page's tokens have run out and its password is no longer valid, so the fresh start
  // cannot restore the login.
  await reload(page);
  await page.getByText("You've been logged out").waitFor();
  // Behind it is home as a guest sees it.
  await page.getByText('SEE THE COLLECTION').first().waitFor({ state: 'attached' });
  await tap(page, 'Go To Login');
  await fill(page, { Email: member.email, Password: 'Boots-2025' });
  await tap(page, 'LOG IN');
  await page.getByText(member.email).waitFor();
});

test('a member follows an order from the history to its invoice, and another account sees none of it', async () => {
  const { member } = (await shop.control('POST', 'reset', {})) as { member: Member };
  const page = await shop.open();
  await enter(page);
  await logIn(page, member);
  await tap(page, 'My Orders');
  await page.getByRole('button', { name: 'TRACK ORDER' }).nth(1).click();
  // The tracking page sits in a frame, which locators on the page itself do not look into.
  await page.frameLocator('iframe').getByText('It is on its way').waitFor();
  await tap(page, 'close');

  await page.getByRole('button', { name: 'VIEW ORDER' }).nth(1).click();
  await page.getByText('Order Placed:').waitFor();
  await tap(page, 'Invoice no.1');
  // A blob address means that the invoice is shown from data held in the browser.
  await page.locator('iframe[src^="blob:"]').waitFor();
  // Listening starts before the press, because a download that begins at once would otherwise be
  // missed.
  const download = page.waitForEvent('download');
  await tap(page, 'download');
  assert.match((await download).suggestedFilename(), /^mk_invoice_\w{6}\.pdf$/);
  await tap(page, 'close');

  await page.goBack();
  // Shows that the first step back is complete before the second one begins.
  await page.getByText('Ship To').waitFor();
  await page.goBack();
  await tap(page, 'LOG OUT');
  await tap(page, 'Yes');
  await tap(page, 'LOG IN / CREATE ACCOUNT');
  await tap(page, 'CREATE AN ACCOUNT');
  // The new account is made in the same browser, so orders left over from the member would show up
  // in its history.
  await register(page, { email: 'ann@shop.example', password: 'Secret-12' });
  await tap(page, 'My Orders');
  await page.getByText('There are no orders to view.').waitFor();
});

test('the shop changes to Chinese and China, and back, with the shopper signed in', async () => {
  const { member } = (await shop.control('POST', 'reset', {})) as { member: Member };
  const page = await shop.open();
  await enter(page);
  await logIn(page, member);

  await tap(page, 'REGION');
  await page.getByText('LANGUAGE').click();
  await page.getByText('Chinese').click();
  await page.getByText('REGION / CURRENCY').click();
  await page.getByText('China - CN¥').click();
  await tap(page, 'SAVE');
  await tap(page, 'Confirm');

  await page.getByText('主页').first().waitFor();
  // The tab's label stays the same in both languages, unlike the button names below.
  await openTab(page, 'AccountScreen');
  // The email is the proof that the change of region has not ended the login.
  await page.getByText(member.email).waitFor();
  await tap(page, '区域');
  await page.getByText('语言').click();
  await page.getByText('英语').click();
  await page.getByText('区域 / 货币').click();
  await page.getByText('美国').click();
  await tap(page, '保存');
  await tap(page, '确认');
  await page.getByText('Home').first().waitFor();
});
