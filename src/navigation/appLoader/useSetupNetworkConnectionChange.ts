import { onlineManager } from '@tanstack/react-query';
import { useEffect } from 'react';

import { useError } from '@/components/molecules/errors/FullError';
import { network } from '@/platform/network';
import { restartApp } from '@/platform/restart';
import { doSetError, getAppError } from '@/store/error';
import { getStore, getStoreState } from '@/store/getStore';

/** A shorter loss of the network changes nothing that the shopper sees. */
export const SET_ERROR_TIMEOUT = 10000;
const OFFLINE_START_DELAY = 500;

const setAppError = (error: string) => void getStore().dispatch(doSetError(error));

/** Returns a function that stops it. */
function watchNetwork(): () => void {
  /** Set from the loss of the network until its return, also after the timeout. */
  let offlineTimer: ReturnType<typeof setTimeout> | undefined;

  const forgetLoss = () => {
    clearTimeout(offlineTimer);
    offlineTimer = undefined;
  };

  const stopListening = network.onChange(isReachable => {
    if (isReachable === null) return;
    // Screens that failed meanwhile ask again. A phone doesn't tell the queries by itself.
    onlineManager.setOnline(isReachable);
    if (!isReachable) {
      offlineTimer ??= setTimeout(() => setAppError('network'), SET_ERROR_TIMEOUT);
      return;
    }
    // Requests of the screens below the error page have failed, so the app restarts.
    const mustRestart = offlineTimer !== undefined && getAppError(getStoreState().error) !== '';
    forgetLoss();
    setAppError('');
    if (mustRestart) requestAnimationFrame(() => void restartApp());
  });

  return () => {
    stopListening();
    forgetLoss();
  };
}

const isOffline = async () => (await network.isReachable()) === false;

/** Tells soon that there is no network. Returns a function that stops it. */
function checkNetwork(): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isNeeded = true;

  const tell = async () => {
    if ((await isOffline()) && isNeeded) setAppError('network');
  };
  void isOffline().then(isCut => {
    if (isCut && isNeeded) timer = setTimeout(tell, OFFLINE_START_DELAY);
  });
  return () => {
    isNeeded = false;
    clearTimeout(timer);
  };
}

export function useSetupNetworkConnectionChange() {
  useEffect(watchNetwork, []);

  // Without a network at the start, or when the error page was closed, the error shows without the delay.
  const hasError = useError() !== '';
  useEffect(() => (hasError ? undefined : checkNetwork()), [hasError]);
}
