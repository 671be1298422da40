import { lazyScreen } from '../../lazyScreen';

/** For routes whose screens don't exist yet: a plain page that tells what was opened. */
const load = () => import('../standIns/StandIns');

export const standIn = lazyScreen(async () => (await load()).StandInScreen);
export const tabStandIn = lazyScreen(async () => (await load()).StandInTab);
