import type { Settings } from '../../../config/settings';
import { localOrigin } from './localOrigin';
import values from './values.json';

/** Paths are addresses of the local platform. */
const resolve = (value: string) => (value.startsWith('/') ? localOrigin() + value : value);

/** The settings of this build, from `config/settings.ts`. `values.json` is generated when Metro or Jest starts. */
export const settings = Object.fromEntries(
  Object.entries(values).map(([name, value]) => [name, resolve(value)]),
) as Settings;
