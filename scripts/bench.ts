import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { readdir, readFile, stat } from 'node:fs/promises';
import { join } from 'node:path';

import { chromium } from 'playwright-core';
import type { Browser, Page } from 'playwright-core';

import { createSandbox } from '../sandbox/index.ts';
import { createWebApp, packWebApp } from '../sandbox/webApp.ts';
import { measureScrolling } from './bench/scrolling.ts';
import { buildWeb } from './lib/buildWeb.ts';
import { findChromium } from './lib/chromium.ts';
import { run } from './lib/run.ts';

const EMPTY_APP = '.cache/emptyApp';
const RUNS = 5;
const PHONE = { width: 375, height: 667 };

type App = { name: string; folder: string; waitUntilUsable: (page: Page) => Promise<void> };

const APPS: App[] = [
  {
    name: 'empty app',
    folder: EMPTY_APP,
    waitUntilUsable: page => page.getByText('Ready').waitFor(),
  },
  {
    name: 'shop',
    folder: 'dist',
    // A trial click waits until the button is there, at rest and not covered by the boot splash.
    waitUntilUsable: page => page.getByRole('button', { name: 'GET STARTED' }).click({ trial: true }),
  },
];

async function buildEmptyApp() {
  const folder = join('scripts', 'bench', 'emptyApp');
  const output = join(import.meta.dirname, '..', EMPTY_APP);
  const { code, output: text } = await run('expo', [
    'export',
    '--platform',
    'web',
    '--output-dir',
    output,
    folder,
  ]);
  if (code !== 0) throw new Error(`The empty app could not be built:\n${text}`);
  await packWebApp(EMPTY_APP);
}

const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)]!;

/** Compressed script that the first page names, and all that the build holds. */
async function measureScripts(folder: string) {
  const page = await readFile(join(folder, 'index.html'), 'utf8');
  const scripts = join(folder, '_expo', 'static', 'js', 'web');
  const sizes = { first: 0, all: 0 };
  for (const name of await readdir(scripts)) {
    if (!name.endsWith('.js.br')) continue;
    const { size } = await stat(join(scripts, name));
    sizes.all += size;
    if (page.includes(name.replace(/\.br$/, ''))) sizes.first += size;
  }
  return sizes;
}

/** One first visit on a processor slowed by the factor. */
async function visit(browser: Browser, address: string, slowdown: number, { waitUntilUsable }: App) {
  const context = await browser.newContext({ viewport: PHONE });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  const start = performance.now();
  await page.goto(address, { waitUntil: 'commit' });
  await waitUntilUsable(page);
  const time = performance.now() - start;
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  await context.close();
  return { time, memory: usedSize };
}

/** Serves an app beside a fresh local platform while it is measured. */
async function serve<Result>(folder: string, measureAt: (address: string) => Promise<Result>) {
  const sandbox = createSandbox({ storePath: ':memory:' });
  const webApp = createWebApp(folder);
  const server = createServer(async (request, response) => {
    if (!(await sandbox.handle(request, response))) await webApp(request, response);
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  const result = await measureAt(`http://localhost:${(server.address() as AddressInfo).port}`);
  sandbox.close();
  server.closeAllConnections();
  server.close();
  return result;
}

async function measure(browser: Browser, app: App) {
  const visits = (slowdown: number) =>
    serve(app.folder, async address => {
      const results = [];
      for (let i = 0; i < RUNS; i += 1) results.push(await visit(browser, address, slowdown, app));
      return results;
    });
  const [normal, slowed] = [await visits(1), await visits(4)];

  const scripts = await measureScripts(app.folder);
  const kilobytes = (bytes: number) => `${Math.round(bytes / 1024)} kB`;
  const seconds = (results: { time: number }[]) =>
    `${(median(results.map(({ time }) => time)) / 1000).toFixed(2)} s`;
  return {
    'script, first page': kilobytes(scripts.first),
    'script, all': kilobytes(scripts.all),
    'first screen': seconds(normal),
    'first screen, slowed 4×': seconds(slowed),
    memory: `${(median(normal.map(({ memory }) => memory)) / 1024 ** 2).toFixed(1)} MB`,
  };
}

const executablePath = await findChromium();
console.log('Building the shop and the empty app …');
await buildEmptyApp();
await buildWeb();

const browser = await chromium.launch({ executablePath });
const results: Record<string, Record<string, string>> = {};
for (const app of APPS) {
  console.log(`Opening the ${app.name} …`);
  results[app.name] = await measure(browser, app);
}
console.log('Scrolling through a long list …');
const scrolling = await serve('dist', address => measureScrolling(browser, address));
await browser.close();
console.table(results);
console.table({ 'long list, slowed 4×': scrolling });
