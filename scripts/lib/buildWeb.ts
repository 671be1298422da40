import { packWebApp } from '../../sandbox/webApp.ts';
import { run } from './run.ts';

/** Writes a release build of the web app for the local platform into `dist/`. */
export async function buildWeb(): Promise<void> {
  const { code, output } = await run('expo', ['export', '--platform', 'web', '--output-dir', 'dist'], {
    LOCAL_PLATFORM: '1',
  });
  if (code !== 0) throw new Error(`The web build failed:\n${output}`);
  await packWebApp('dist');
}
