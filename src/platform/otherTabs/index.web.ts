import type { OtherTabs } from './index';

/**
 * The tab in use writes the shared state. The others learn of it, stop writing, and catch up when the
 * shopper comes back to them, so that a login made in one tab is never undone by another.
 */
export function watchOtherTabs(catchUp: () => Promise<void>): OtherTabs {
  const channel = new BroadcastChannel('mirelka-state');
  let behind = false;

  channel.onmessage = () => {
    behind ||= !document.hasFocus();
  };
  window.addEventListener('focus', async () => {
    if (!behind) return;
    await catchUp();
    behind = false;
  });

  return { hasFallenBehind: () => behind, announceWrite: () => channel.postMessage('written') };
}
