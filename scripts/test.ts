import { availableParallelism } from 'node:os';

import { findChromium } from './lib/chromium.ts';
import { buildStories, buildWeb } from './lib/buildWeb.ts';
import { buildPhoneBundles, compilePhoneBundle } from './lib/phoneBundles.ts';
import { succeed } from './lib/run.ts';
import { command, LINT, perform, TYPES } from './lib/steps.ts';

/** Several browsers or compilers on one core would only wait for each other. */
const atOnce = Math.min(4, availableParallelism());

await perform([
  [
    ...TYPES,
    ...LINT,
    command('unit and component tests', 'jest', ['--ci', `--maxWorkers=${atOnce}`]),
    command('local platform tests', 'node', ['--test', 'sandbox/**/*.test.ts']),
  ],
  [
    { name: 'web build', act: buildWeb },
    { name: 'build of the stories', act: buildStories },
  ],
  [
    {
      name: 'browser journeys',
      async act() {
        const chromium = await findChromium();
        const options = [`--test-concurrency=${atOnce}`, '--test-timeout=600000'];
        await succeed('node', ['--test', ...options, 'e2e/*.test.ts'], { CHROMIUM: chromium });
      },
    },
  ],
  [{ name: 'release bundles of both phones', act: buildPhoneBundles }],
  [
    command('journeys on both phones', 'node', ['--test', 'e2e/phones/*.test.ts']),
    { name: 'bytecode for Android', act: () => compilePhoneBundle('android') },
    { name: 'bytecode for iOS', act: () => compilePhoneBundle('ios') },
  ],
]);
