import { lazyScreen } from '../../lazyScreen';

/** For routes whose screens don't exist yet: a plain page that says so and leads back. */
export const standIn = lazyScreen(async () => (await import('../standIns/StandIns')).StandInScreen);
