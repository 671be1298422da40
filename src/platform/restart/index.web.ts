import { network } from '@/platform/network';

/** Reloads the page. Without a network that would fail, so it waits for one. */
export async function restartApp(): Promise<void> {
  network.onChange(isReachable => {
    if (isReachable) window.location.reload();
  });
}
