import { LOCAL_PATHS } from '../../config/localPlatform.ts';
import { badRequest } from '../errors.ts';
import type { Router } from '../router.ts';
import type { SandboxContext } from '../types.ts';

type FlagValue = boolean | string;

const flags = ({ store }: SandboxContext) => store.collection<Record<string, FlagValue>>('flags');

/** Only flags that were set; an app has a default for every other one. */
const configuration = (context: SandboxContext) => {
  const entries = Object.entries(flags(context).get('remote') ?? {});
  return {
    featureFlags: Object.fromEntries(entries.filter(([, value]) => typeof value === 'boolean')),
    stringFlags: Object.fromEntries(entries.filter(([, value]) => typeof value === 'string')),
  };
};

/** Sets flags by name; null takes one back. Running apps hear of it. */
export const changeFlags = (context: SandboxContext, changes: Record<string, unknown>) => {
  const values = { ...flags(context).get('remote') };
  for (const [name, value] of Object.entries(changes)) {
    if (value === null) delete values[name];
    else if (typeof value === 'boolean' || typeof value === 'string') values[name] = value;
    else throw badRequest(`The flag "${name}" must be true, false, a text or null.`);
  }
  flags(context).put('remote', values);
  context.events.send('flags', configuration(context));
  return configuration(context);
};

export const registerFlags = (root: Router, context: SandboxContext): void => {
  root.get(LOCAL_PATHS.featureFlags, () => configuration(context));
};
