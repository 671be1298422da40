import type { Page } from 'playwright-core';

/** The newest visible one: windows and screens lie on top of others. */
export const findButton = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true').last();
export const tap = (page: Page, name: string | RegExp) => findButton(page, name).click();
export const see = (page: Page, text: string | RegExp) =>
  page.getByText(text).locator('visible=true').last().waitFor();

/**
 * Waits first until the app has stored what was done last, as it has when people reload. What was done during a write is
 * stored by the next one.
 */
export async function reload(page: Page) {
  const waitForWrite = () => navigator.locks.request('mirelka-state', () => undefined);
  await page.evaluate(waitForWrite);
  await page.evaluate(waitForWrite);
  await page.reload();
}

/** Passes onboarding, up to the home tabs. */
export async function passOnboarding(page: Page) {
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await tap('GET STARTED');
  await tap('CONTINUE');
  await page.getByText('3/4').waitFor();
  await tap('CONTINUE');
  await tap('SKIP');
}

/** The same in Chinese, with the consent to the terms. */
export async function passChineseOnboarding(page: Page) {
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await page.getByText('1/3').waitFor();
  await tap('开始搞鞋');
  await tap('不同意');
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
  await tap('开始搞鞋');
  await tap('同意');
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
  await page.getByText('2/3').waitFor();
  await tap('同意');
  await page.getByText('3/3').waitFor();
  await tap('跳过');
}

export type Member = { email: string; password: string };

/** Logs in from the account tab. */
export async function logIn(page: Page, { email, password }: Member) {
  await page.getByRole('button', { name: 'LOG IN / CREATE ACCOUNT' }).click();
  await page.getByLabel('Email', { exact: true }).fill(email);
  await page.keyboard.press('Tab');
  await page.keyboard.type(password);
  await page.keyboard.press('Enter');
  await page.getByText(email).waitFor();
  await page.getByText('RETURNING CUSTOMERS').waitFor({ state: 'detached' });
}

export async function search(page: Page, term: string) {
  await page.getByTestId('icons-and-images-blackSearch').locator('visible=true').last().click();
  await page.getByTestId('search-input').fill(term);
  await page.getByTestId('search-input').press('Enter');
}

/** On the form for a new card. */
export async function fillCard(page: Page, number = '4111 1111 1111 1111') {
  const form = page.frameLocator('iframe');
  await form.getByLabel('Card number').fill(number);
  await form.getByLabel('Expiry date').fill('12/2040');
  await form.getByLabel('Security code').fill('123');
  await form.getByLabel('Name on card').fill('Ann Lee');
}

/** A web page takes no press before its window has been open for a while. The trial reaches the page, so it is aside. */
export const waitForWebPage = (page: Page) =>
  page.locator('iframe').click({ trial: true, position: { x: 1, y: 1 } });

/** On the page of a payment provider. */
export async function payOnPage(page: Page, button = 'Pay now') {
  await waitForWebPage(page);
  await page.frameLocator('iframe').getByText(button).click();
}

/** The question that a member is asked after the first order. */
export async function declineRating(page: Page) {
  await tap(page, 'No');
  await see(page, 'Would you like to provide feedback?');
  await tap(page, 'No');
}
