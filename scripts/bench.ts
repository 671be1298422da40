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
const RUNS = 9;
const PHONE = { width: 375, height: 667 };

/** An app, and the text on the first screen that a shopper can use. */
type App = { name: string; folder: string; text: string };

const APPS: App[] = [
  { name: 'empty app', folder: EMPTY_APP, text: 'Ready' },
  { name: 'shop', folder: 'dist', text: 'GET STARTED' },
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

/** The time from the visit's begin until the text can be seen and nothing lies above it, such as the boot splash. */
async function timeUntilShown(page: Page, text: string): Promise<number> {
  const time = await page.waitForFunction(wanted => {
    const path = `//*[text()='${wanted}']`;
    const found = document.evaluate(
      path,
      document,
      null,
      XPathResult.FIRST_ORDERED_NODE_TYPE,
    ).singleNodeValue;
    if (!(found instanceof Element)) return 0;
    const { x, y, width, height } = found.getBoundingClientRect();
    return document.elementFromPoint(x + width / 2, y + height / 2) === found && performance.now();
  }, text);
  return Number(await time.jsonValue());
}

/** One first visit on a processor slowed by the factor. */
async function visit(browser: Browser, address: string, slowdown: number, text: string) {
  const context = await browser.newContext({ viewport: PHONE });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await page.goto(address, { waitUntil: 'commit' });
  const time = await timeUntilShown(page, text);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  await context.close();
  return { time, memory: usedSize };
}

/** Serves an app beside a fresh local platform, for as long as the measuring goes on. */
async function serve(folder: string): Promise<string> {
  const sandbox = createSandbox({ storePath: ':memory:' });
  process.on('exit', sandbox.close);
  const webApp = createWebApp(folder);
  const server = createServer(async (request, response) => {
    if (!(await sandbox.handle(request, response))) await webApp(request, response);
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  return `http://localhost:${(server.address() as AddressInfo).port}`;
}

type Visit = Awaited<ReturnType<typeof visit>>;

/** Visits the apps by turns, so that whatever else the machine does slows them alike. */
async function visitByTurns(browser: Browser, addresses: string[], slowdown: number) {
  const visits: Visit[][] = APPS.map(() => []);
  for (let run = 0; run < RUNS; run += 1) {
    for (const [index, { text }] of APPS.entries()) {
      visits[index]!.push(await visit(browser, addresses[index]!, slowdown, text));
    }
  }
  return visits;
}

const kilobytes = (bytes: number) => `${Math.round(bytes / 1024)} kB`;
const seconds = (visits: Visit[]) => `${(median(visits.map(({ time }) => time)) / 1000).toFixed(2)} s`;
const megabytes = (visits: Visit[]) =>
  `${(median(visits.map(({ memory }) => memory)) / 1024 ** 2).toFixed(1)} MB`;

const executablePath = await findChromium();
console.log('Building the shop and the empty app …');
await buildEmptyApp();
await buildWeb();

const browser = await chromium.launch({ executablePath });
const addresses = await Promise.all(APPS.map(({ folder }) => serve(folder)));
console.log('Opening them by turns …');
const normal = await visitByTurns(browser, addresses, 1);
const slowed = await visitByTurns(browser, addresses, 4);
const results: Record<string, Record<string, string>> = {};
for (const [index, { name, folder }] of APPS.entries()) {
  const scripts = await measureScripts(folder);
  results[name] = {
    'script, first page': kilobytes(scripts.first),
    'script, all': kilobytes(scripts.all),
    'first screen': seconds(normal[index]!),
    'first screen, slowed 4×': seconds(slowed[index]!),
    memory: megabytes(normal[index]!),
  };
}
console.log('Scrolling through a long list …');
const scrolling = await measureScrolling(browser, await serve('dist'));
await browser.close();
console.table(results);
console.table({ 'long list, slowed 4×': scrolling });
// The servers would go on.
process.exit();
