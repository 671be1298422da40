import type { Settings } from '../../../config/settings';
import { localOrigin } from './localOrigin';
import values from './values.json';

/** Paths are addresses of the local platform. */
const isLocal = (value: string) => value.startsWith('/');
const resolve = (value: string) => (isLocal(value) ? localOrigin() + value : value);

export const usesLocalPlatform = isLocal(values.BASE_URL);

/** The settings of this build, from `config/settings.ts`. `values.json` is generated when Metro or Jest starts. */
export const settings = Object.fromEntries(
  Object.entries(values).map(([name, value]) => [name, resolve(value)]),
) as Settings;
