import { packWebApp } from '../../sandbox/webApp.ts';
import { run } from './run.ts';

async function exportWebApp(folder: string, env?: Record<string, string>): Promise<void> {
  const { code, output } = await run('expo', ['export', '--platform', 'web', '--output-dir', folder], {
    LOCAL_PLATFORM: '1',
    ...env,
  });
  if (code !== 0) throw new Error(`The web build failed:\n${output}`);
}

/** Writes a release build of the web app for the local platform into `dist/`. */
export async function buildWeb(): Promise<void> {
  await exportWebApp('dist');
  await packWebApp('dist');
}

/** Writes the same with the stories in place of the shop. */
export const buildStories = () => exportWebApp('.cache/stories', { EXPO_PUBLIC_LOAD_STORIES: '1' });
