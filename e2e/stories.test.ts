import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { openShop, readUntil } from './shop.ts';

const shop = openShop({ build: '.cache/stories' });

/** Gives a way to wait until the page has had its answers, and has asked for nothing more in a while. */
function watchRequests(page: Page) {
  const pending = new Set<unknown>();
  // The local platform's own events never end.
  page.on('request', request => request.resourceType() !== 'eventsource' && pending.add(request));
  page.on('requestfinished', request => pending.delete(request));
  page.on('requestfailed', request => pending.delete(request));
  return () => {
    let quietReads = 0;
    const countQuietReads = async () => (quietReads = pending.size === 0 ? quietReads + 1 : 0);
    return readUntil(countQuietReads, reads => reads === 3);
  };
}

test('every story can be drawn, with what it asks the platform for', async () => {
  const errors: string[] = [];
  const drawAll = async (page: Page, stories: string[]) => {
    let story = '';
    const waitForAnswers = watchRequests(page);
    page.on('pageerror', ({ message }) => errors.push(`${story}: ${message}`));
    // What an error boundary has caught.
    page.on('console', message => {
      if (message.type() === 'error') errors.push(`${story}: ${message.text().split('\n')[0]}`);
    });

    while (stories.length > 0) {
      story = stories.shift()!;
      await page.goto(`${shop.address}#${encodeURI(story)}`);
      await page.getByTestId(story).waitFor({ state: 'attached' });
      await waitForAnswers();
    }
  };

  const page = await shop.open();
  await page.getByText('Stories', { exact: true }).waitFor();
  const rows = page.locator('[data-testid*="/"]');
  const stories = await rows.evaluateAll(all => all.map(({ dataset }) => dataset.testid!));
  assert.notEqual(stories.length, 0);

  const pages = [page, ...(await Promise.all([shop.open(), shop.open(), shop.open()]))];
  await Promise.all(pages.map(each => drawAll(each, stories)));
  assert.deepEqual(errors, []);
});
