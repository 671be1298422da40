import { setTimeout as wait } from 'node:timers/promises';

import { isOpenToNetwork, listAddresses, PORT, requireFreePort } from '../sandbox/address.ts';
import { handOver } from './lib/run.ts';

/** The development server, which also is the local platform. */
const address = `http://localhost:${PORT}`;

async function answers(url: string): Promise<boolean> {
  try {
    const response = await fetch(url, { headers: { accept: 'text/html' } });
    await response.arrayBuffer();
    return response.ok;
  } catch {
    return false;
  }
}

/** Asks for the app's code once, so that the first visitor finds it ready. */
async function prepareApp(): Promise<void> {
  const page = await (await fetch(address, { headers: { accept: 'text/html' } })).text();
  const script = /<script src="([^"]+)"/.exec(page)?.[1];
  if (script) await (await fetch(new URL(script, address))).arrayBuffer();
}

/** `--stories` starts the story browser in place of the app; the rest goes to Expo. */
const args = process.argv.slice(2);
const isStories = args.includes('--stories');

await requireFreePort();
console.log('Starting the app and the local platform …');
const host = isOpenToNetwork ? 'lan' : 'localhost';
const rest = args.filter(arg => arg !== '--stories');
// Expo Go can't run the app. Expo's menu starts the installed one instead, without a link, as its icon does.
const target = ['--dev-client', '--scheme', ''];
handOver('expo', ['start', ...target, '--port', String(PORT), '--host', host, ...rest], {
  LOCAL_PLATFORM: '1',
  EXPO_PUBLIC_LOAD_STORIES: isStories ? '1' : '',
});

while (!(await answers(address))) await wait(200);
console.log('Preparing the app for the browser …');
try {
  await prepareApp();
  console.log(`\nThe shop is open: ${listAddresses().join(', ')}\n`);
} catch {
  // The server was stopped meanwhile, and this process ends with it.
}
