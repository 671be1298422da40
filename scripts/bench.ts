import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { readdir, readFile, stat } from 'node:fs/promises';
import { join } from 'node:path';

import { chromium } from 'playwright-core';

import { createSandbox } from '../sandbox/index.ts';
import { createWebApp, packWebApp } from '../sandbox/webApp.ts';
import { measureFirstScreens } from './bench/firstScreen.ts';
import { measureScrolling } from './bench/scrolling.ts';
import { measureTaps } from './bench/taps.ts';
import { buildWeb } from './lib/buildWeb.ts';
import { findChromium } from './lib/chromium.ts';
import { run } from './lib/run.ts';

const EMPTY_APP = '.cache/emptyApp';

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

const kilobytes = (bytes: number) => `${Math.round(bytes / 1024)} kB`;

const executablePath = await findChromium().catch(({ message }: Error) => {
  console.error(message);
  process.exit(1);
});
console.log('Building the shop and the empty app (about a minute) …');
await buildEmptyApp();
await buildWeb();

const browser = await chromium.launch({ executablePath });
const shop = await serve('dist');
const apps = [
  { name: 'empty app', folder: EMPTY_APP, address: await serve(EMPTY_APP), text: 'Ready' },
  {
    name: 'shop',
    folder: 'dist',
    address: shop,
    text: 'GET STARTED',
    leadsTo: 'CONTINUE',
    home: 'SEE THE COLLECTION',
  },
];
console.log('Opening them by turns (about 5 minutes) …');
const screens = await measureFirstScreens(browser, apps);
for (const { name, folder } of apps) {
  const { first, all } = await measureScripts(folder);
  Object.assign(screens[name]!, { 'script, first page': kilobytes(first), 'script, all': kilobytes(all) });
}
const rows = [...new Set(Object.values(screens).flatMap(Object.keys))];
console.table(
  Object.fromEntries(
    rows.map(row => [row, Object.fromEntries(apps.map(({ name }) => [name, screens[name]![row] ?? '']))]),
  ),
);
console.log('Whoever comes back does so in a private window, where the browser keeps no compiled code.');
console.log('Tapping through the shop, slowed 4× (about 2 minutes) …');
console.table(await measureTaps(browser, shop));
console.log('Scrolling through a long list, slowed 4× (about a minute) …');
console.table({ 'long list': await measureScrolling(browser, await serve('dist')) });
await browser.close();
// Ends the servers too.
process.exit();
