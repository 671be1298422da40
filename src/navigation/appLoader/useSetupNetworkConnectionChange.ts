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
  /** There from the loss of the network until its return, also when the time is up. */
  let offlineTimer: ReturnType<typeof setTimeout> | undefined;

  const forgetLoss = () => {
    clearTimeout(offlineTimer);
    offlineTimer = undefined;
  };

  const stopListening = network.onChange(isReachable => {
    if (isReachable === null) return;
    if (!isReachable) {
      offlineTimer ??= setTimeout(() => setAppError('network'), SET_ERROR_TIMEOUT);
      return;
    }
    // The screens beneath the error page have missed what they asked for.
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

  // Who starts without a network needn't wait for the page that says so, nor who closes it too early.
  const hasError = useError() !== '';
  useEffect(() => (hasError ? undefined : checkNetwork()), [hasError]);
}
