import type { Settings } from '../../../config/settings';
import { localOrigin } from './localOrigin';
import values from './values.json';

/** A setting that is a path stands for an address of the local platform. */
const resolve = (value: string) => (value.startsWith('/') ? localOrigin() + value : value);

/** The service settings of this build, one per variable of its environment. */
export const settings = Object.fromEntries(
  Object.entries(values).map(([name, value]) => [name, resolve(value)]),
) as Settings;
