import { network } from '@/platform/network';

import type { LaunchEvent } from './types';

/** Browsers have nothing that would open again: a link is removed from the address. */
export const noteOpened = (_event: LaunchEvent): void => undefined;
export const forgetOpened = (): void => undefined;

/** Reloads the page. Without a network that would fail, so it waits for one. */
export async function restartApp(): Promise<void> {
  network.onChange(isReachable => {
    if (isReachable) window.location.reload();
  });
}
