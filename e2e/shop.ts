import { existsSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { after, before, getTestContext } from 'node:test';
import { setTimeout } from 'node:timers/promises';

import { chromium } from 'playwright-core';
import type { Browser, BrowserContext, BrowserContextOptions, Page } from 'playwright-core';

import { createSandbox } from '../sandbox/index.ts';
import { createWebApp } from '../sandbox/webApp.ts';
import { findChromium } from '../scripts/lib/chromium.ts';

export const PHONE = { width: 375, height: 667 };
const LAPTOP = { width: 1280, height: 720 };

/** In ms, for each step of a journey. Reached only by what has stopped, also on a slow machine. */
const STEP_LIMIT = 60000;

/** The app waits for another browser tab only for a while, since the system may have stopped it. Here it is just slow. */
function waitForSlowTabs() {
  const { locks } = navigator;
  const { request } = locks;
  locks.request = (...call: unknown[]) => {
    delete (call[1] as LockOptions).signal;
    return Reflect.apply(request, locks, call);
  };
}

type Shop = {
  /** Opens the shop as a new shopper, in a new browser context unless one is given. */
  open(options?: { locale?: string; context?: BrowserContext }): Promise<Page>;
  newPhone(options?: { locale?: string }): Promise<BrowserContext>;
  newLaptop(options?: { locale?: string }): Promise<BrowserContext>;
  /** The local platform's control surface: `control('POST', 'rules', { … })`. */
  control(method: string, path: string, body?: unknown): Promise<unknown>;
  address: string;
};

/** Polls until the answer is accepted, for results that no page shows, but no longer than its test runs. */
export async function readUntil<Answer>(read: () => Promise<Answer>, isEnough: (answer: Answer) => boolean) {
  const signal = getTestContext()?.signal;
  let answer = await read();
  while (!isEnough(answer)) {
    await setTimeout(50, undefined, { signal });
    answer = await read();
  }
  return answer;
}

/** Starts a shop for the tests of a file: the built app with an empty local platform. */
export function openShop({ build = 'dist' } = {}): Shop {
  const sandbox = createSandbox({ storePath: ':memory:' });
  const folder = join(import.meta.dirname, '..', build);
  const webApp = createWebApp(folder);
  const server = createServer(async (request, response) => {
    if (!(await sandbox.handle(request, response))) await webApp(request, response);
  });
  let browser: Browser | undefined;

  before(async () => {
    if (!existsSync(folder)) {
      throw new Error(
        'There is no built web app yet. `npm run serve` builds it, `npm test` also the stories.',
      );
    }
    await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
    shop.address = `http://localhost:${(server.address() as AddressInfo).port}`;
    browser = await chromium.launch({ executablePath: await findChromium() });
  });
  after(async () => {
    await browser?.close();
    sandbox.close();
    server.closeAllConnections();
    server.close();
  });

  const openDevice = async (options: BrowserContextOptions) => {
    const device = await browser!.newContext(options);
    device.setDefaultTimeout(STEP_LIMIT);
    await device.addInitScript(waitForSlowTabs);
    return device;
  };
  const shop: Shop = {
    address: '',
    newPhone: ({ locale = 'en-US' } = {}) => openDevice({ viewport: PHONE, locale, hasTouch: true }),
    newLaptop: ({ locale = 'en-US' } = {}) => openDevice({ viewport: LAPTOP, locale }),
    async open({ locale, context } = {}) {
      const page = await (context ?? (await shop.newPhone({ locale }))).newPage();
      await page.goto(shop.address);
      return page;
    },
    async control(method, path, body) {
      const response = await fetch(`${shop.address}/sandbox/${path}`, {
        method,
        headers: { 'content-type': 'application/json' },
        body: body === undefined ? undefined : JSON.stringify(body),
      });
      if (!response.ok) throw new Error(`${method} ${path}: ${response.status} ${await response.text()}`);
      return response.json();
    },
  };
  return shop;
}
