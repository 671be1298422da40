import { writeSettings } from '../../config/settings.ts';
import { succeed } from './run.ts';

type Step = { name: string; act: () => Promise<void> };

/** A step that passes when its command does. */
export const command = (name: string, program: string, args: string[]): Step => ({
  name,
  act: () => succeed(program, args),
});

export const TYPES: Step[] = [
  {
    name: 'types of the app',
    async act() {
      writeSettings('src/platform/settings/values.json', { ...process.env, LOCAL_PLATFORM: '1' });
      await succeed('tsc', ['--noEmit', '-p', '.']);
    },
  },
  command('types of the sandbox and scripts', 'tsc', ['--noEmit', '-p', 'sandbox']),
];
export const LINT = [
  command('lint and import rules', 'eslint', ['.']),
  command('formatting', 'prettier', ['--check', '--cache', '--cache-location=.cache/prettier', '.']),
];

/**
 * What test runners print for each test that passes, and the summary in which Jest repeats all failures. When there are
 * many, Jest ends before it has printed the whole summary.
 */
const NOISE = /^Summary of all failing tests\n[^]*?(?=^Test Suites: |(?![^]))|^\s*(PASS|✔) .*\n/gm;

/** Takes stages one after the other, the steps of each side by side. Prints at the end what has failed. */
export async function perform(stages: Step[][]): Promise<never> {
  const failures: string[] = [];

  async function take({ name, act }: Step): Promise<void> {
    const start = performance.now();
    const seconds = () => `${((performance.now() - start) / 1000).toFixed(1)} s`;
    try {
      await act();
      console.log(`✓ ${name} (${seconds()})`);
    } catch (error) {
      console.log(`✗ ${name} (${seconds()})`);
      failures.push(`\n✗ ${name}\n${(error as Error).message.replace(NOISE, '')}`);
    }
  }

  for (const steps of stages) {
    console.log(`… ${steps.map(step => step.name).join(', ')}`);
    await Promise.all(steps.map(take));
  }
  failures.forEach(failure => console.log(failure));
  console.log(`\n${stages.flat().length - failures.length} passed, ${failures.length} failed`);
  process.exit(failures.length > 0 ? 1 : 0);
}
