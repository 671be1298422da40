import type { Page } from 'playwright-core';

/** Past the slides that only new shoppers see, to the home tabs. */
export async function passOnboarding(page: Page) {
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await tap('GET STARTED');
  await tap('CONTINUE');
  await page.getByText('3/4').waitFor();
  await tap('CONTINUE');
  await tap('SKIP');
}

export async function search(page: Page, term: string) {
  await page.getByTestId('icons-and-images-blackSearch').locator('visible=true').last().click();
  await page.getByTestId('search-input').fill(term);
  await page.getByTestId('search-input').press('Enter');
}
