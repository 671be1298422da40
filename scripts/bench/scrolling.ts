import type { Browser, Page, Route } from 'playwright-core';

import { passOnboarding } from '../../e2e/shopper.ts';
import { openPhone, PHONE, setConditions } from './page.ts';

const PRODUCTS = 1000;
const PAGE_SIZE = 20;
/** Pixels for each turn of the wheel, and milliseconds between them: about ten screens a second. */
const TURN = 100;
const PAUSE = 16;

/** The shop sells less than the list is to hold, so its first pages come again and again, as other products. */
async function lengthen(route: Route) {
  const url = new URL(route.request().url());
  const number = Number(url.searchParams.get('pageIndex'));
  url.searchParams.set('pageIndex', String(1 + ((number - 1) % 3)));
  const response = await route.fetch({ url: url.href });
  const body = await response.json();
  const entries = body.products.entries.map((entry: object, index: number) => ({
    ...entry,
    id: number * PAGE_SIZE + index,
  }));
  const products = { entries, number, totalItems: PRODUCTS, totalPages: PRODUCTS / PAGE_SIZE };
  await route.fulfill({ response, json: { ...body, products } });
}

async function openList(page: Page, address: string) {
  await page.route(/commerce\/v1\/listing/, lengthen);
  await page.goto(address);
  await passOnboarding(page);
  await page.getByTestId('icons-and-images-blackSearch').first().click();
  await page.getByTestId('search-input').fill('jordan');
  await page.getByTestId('search-input').press('Enter');
  await page.getByTestId('product-tile-0').waitFor();
}

/** Notes every task that keeps the page from answering for more than 50 ms. */
const watchTasks = (page: Page) =>
  page.evaluate(() => {
    const tasks: number[] = [];
    Object.assign(window, { tasks });
    new PerformanceObserver(list => {
      tasks.push(...list.getEntries().map(({ duration }) => duration));
    }).observe({ type: 'longtask' });
  });

const readTiles = (page: Page) =>
  page.evaluate(() => {
    const places = [...document.querySelectorAll('[data-testid^="product-tile-"]')]
      .map(tile => Number(/^product-tile-(\d+)$/.exec(tile.getAttribute('data-testid')!)?.[1] ?? -1))
      .filter(place => place >= 0);
    return { count: places.length, last: Math.max(...places) };
  });

/** Scrolls through a thousand products on a slow phone. */
export async function measureScrolling(browser: Browser, address: string) {
  const { context, page, session } = await openPhone(browser);
  await openList(page, address);
  await setConditions(session, { slowdown: 4 });
  await watchTasks(page);

  await page.mouse.move(PHONE.width / 2, PHONE.height / 2);
  let mostTiles = 0;
  let last = 0;
  while (last < PRODUCTS - 1) {
    for (let turn = 0; turn < 10; turn += 1) {
      await page.mouse.wheel(0, TURN);
      await page.waitForTimeout(PAUSE);
    }
    const tiles = await readTiles(page);
    mostTiles = Math.max(mostTiles, tiles.count);
    last = tiles.last;
  }
  const tasks = await page.evaluate(() => (window as unknown as { tasks: number[] }).tasks);
  await context.close();
  return {
    'products scrolled': last + 1,
    'tiles in the page, at most': mostTiles,
    'tasks over 100 ms': tasks.filter(duration => duration > 100).length,
    'longest task': `${Math.round(Math.max(0, ...tasks))} ms`,
  };
}
