import { findChromium } from './lib/chromium.ts';
import { buildStories, buildWeb } from './lib/buildWeb.ts';
import { buildPhoneBundles, compilePhoneBundle } from './lib/phoneBundles.ts';
import { succeed } from './lib/run.ts';
import { writeSettings } from '../config/settings.ts';

type Step = { name: string; act: () => Promise<void> };

/** A step that passes when its command does. */
const command = (name: string, program: string, args: string[]): Step => ({
  name,
  act: () => succeed(program, args),
});

/** Stages follow each other; the steps of one run side by side. */
const stages: Step[][] = [
  [
    command('types of the app', 'tsc', ['--noEmit', '-p', '.']),
    command('types of the sandbox and scripts', 'tsc', ['--noEmit', '-p', 'sandbox']),
    command('lint and import rules', 'eslint', ['.']),
    command('unit and component tests', 'jest', ['--ci', '--maxWorkers=4']),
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
        const options = ['--test-concurrency=4', '--test-timeout=120000'];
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
];

let passed = 0;
let failed = 0;

async function perform({ name, act }: Step): Promise<void> {
  const start = performance.now();
  const seconds = () => `${((performance.now() - start) / 1000).toFixed(1)} s`;
  try {
    await act();
    passed += 1;
    console.log(`✓ ${name} (${seconds()})`);
  } catch (error) {
    failed += 1;
    console.log(`✗ ${name} (${seconds()})\n${(error as Error).message}`);
  }
}

writeSettings('src/platform/settings/values.json', { ...process.env, LOCAL_PLATFORM: '1' });
for (const steps of stages) {
  console.log(`… ${steps.map(step => step.name).join(', ')}`);
  await Promise.all(steps.map(perform));
}
console.log(`\n${passed} passed, ${failed} failed`);
process.exit(failed > 0 ? 1 : 0);
