import { network } from '@/platform/network';

/** Loads the page again. Without a network it could not come back, so it stays until there is one. */
export async function restartApp(): Promise<void> {
  network.onChange(isReachable => {
    if (isReachable) window.location.reload();
  });
}
