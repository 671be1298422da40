import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { succeed } from './run.ts';

export type System = 'android' | 'ios';

const FOLDER = '.cache/phones';

/** Writes both phones' release bundles for the local platform, as JavaScript that Node can run too. */
export const buildPhoneBundles = () =>
  succeed(
    'expo',
    [
      'export',
      '--platform',
      'android',
      '--platform',
      'ios',
      '--no-bytecode',
      '--no-minify',
      '--output-dir',
      FOLDER,
    ],
    { LOCAL_PLATFORM: '1' },
  );

/** The file that the last build has written. */
export function findPhoneBundle(system: System): string {
  const { fileMetadata } = JSON.parse(readFileSync(join(FOLDER, 'metadata.json'), 'utf8'));
  return join(FOLDER, fileMetadata[system].bundle);
}

const COMPILERS: Partial<Record<NodeJS.Platform, string>> = { darwin: 'osx-bin', win32: 'win64-bin' };

/** Compiles a bundle with the phones' own compiler, which rejects syntax that their engine doesn't support. */
export const compilePhoneBundle = (system: System) =>
  succeed(`node_modules/hermes-compiler/hermesc/${COMPILERS[process.platform] ?? 'linux64-bin'}/hermesc`, [
    '-w',
    '-O0',
    '-emit-binary',
    '-out',
    join(FOLDER, `${system}.hbc`),
    findPhoneBundle(system),
  ]);
