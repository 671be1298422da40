import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

import { run } from './run.ts';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

function isExecutable(file: string): boolean {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

const findOnPath = () =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap(folder => NAMES.map(name => join(folder, name)))
    .find(isExecutable);

/** The browser for journeys and benchmarks: the one in CHROMIUM, else on the PATH, else Debian's package. */
export async function findChromium(): Promise<string> {
  const found = process.env.CHROMIUM ?? findOnPath();
  if (found) return found;

  if (process.getuid?.() === 0 && isExecutable('/usr/bin/apt-get')) {
    console.log('Installing Chromium …');
    await run('apt-get', ['update']);
    await run('apt-get', ['install', '--yes', '--no-install-recommends', 'chromium', 'fonts-noto-cjk']);
    const installed = findOnPath();
    if (installed) return installed;
  }
  throw new Error('Chromium is missing: install it, or name it in CHROMIUM=/path/to/chromium.');
}
