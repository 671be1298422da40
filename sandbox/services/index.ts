import type { Router } from '../router.ts';
import type { SandboxContext } from '../types.ts';
import { registerDeepLinks } from './deepLinks.ts';
import { registerFlags } from './flags.ts';
import { registerIpEcho } from './ipEcho.ts';
import { registerPersonalisation } from './personalisation.ts';
import { registerPlaces } from './places.ts';
import { registerPush } from './push.ts';
import { registerTracking } from './tracking.ts';
import { registerVideoSite } from './videoSite.ts';

/** The outside services that the app talks to, one file each. */
export const SERVICES: ((root: Router, context: SandboxContext) => void)[] = [
  registerIpEcho,
  registerFlags,
  registerPersonalisation,
  registerTracking,
  registerPlaces,
  registerPush,
  registerDeepLinks,
  registerVideoSite,
];
