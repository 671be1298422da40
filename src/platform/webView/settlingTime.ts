import { IOS } from '@/platform/device';

/** How long, in ms, to wait for a page's own scripts after its load event. */
export const SETTLING_TIME = IOS ? 0 : 4000;
