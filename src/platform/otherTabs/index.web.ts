import type { watchOtherTabs as WatchOtherTabs } from './index';

export const watchOtherTabs: typeof WatchOtherTabs = catchUp => {
  const channel = new BroadcastChannel('mirelka-state');
  let isBehind = false;
  let isCatchingUp = false;

  const comeUp = async () => {
    if (isCatchingUp) return;
    isCatchingUp = true;
    while (isBehind) {
      isBehind = false;
      await catchUp().catch(() => undefined);
    }
    isCatchingUp = false;
  };

  channel.onmessage = () => {
    isBehind = true;
    void comeUp();
  };
  return { announceWrite: () => channel.postMessage('written') };
};
