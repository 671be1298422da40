import { IOS } from '@/platform/device';

/** How long a page's own code may go on starting after the page has loaded. */
export const SETTLING_TIME = IOS ? 0 : 4000;
