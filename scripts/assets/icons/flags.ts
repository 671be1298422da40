import { readFileSync } from 'node:fs';
import type { Picture } from '../picture.ts';

const flag = (name: string, code: string): Picture => ({
  name,
  width: 32,
  height: 32,
  body: readFileSync(new URL(`../marks/${code}.svg`, import.meta.url), 'utf8').replace(/width="512" height="512"/, 'width="32" height="32"'),
});

export const flagIcons: Picture[] = [
  flag('canadaRegion', 'ca'),
  flag('chinaRegion', 'cn'),
  flag('usaRegion', 'us'),
  flag('ukRegion', 'gb'),
];
