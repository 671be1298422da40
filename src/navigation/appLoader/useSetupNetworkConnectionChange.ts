import { useEffect } from 'react';

import { network } from '@/platform/network';
import type { Reachability } from '@/platform/network/types';
import { restartApp } from '@/platform/restart';
import { doSetError, getAppError } from '@/store/error';
import { getStore, getStoreState } from '@/store/getStore';

/** A shorter loss of the network changes nothing that the shopper sees. */
export const SET_ERROR_TIMEOUT = 10000;
const OFFLINE_START_DELAY = 500;

const setAppError = (error: string) => void getStore().dispatch(doSetError(error));

/** Gives the way to stop. */
function watchNetwork(): () => void {
  let lastReport: Reachability = null;
  /** There from the loss of the network until its return, also when the time is up. */
  let offlineTimer: ReturnType<typeof setTimeout> | undefined;
  let isWatching = true;

  const forgetLoss = () => {
    clearTimeout(offlineTimer);
    offlineTimer = undefined;
  };

  const stopListening = network.onChange(isReachable => {
    if (isReachable === null) return;
    lastReport = isReachable;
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

  // Who starts without a network needn't wait for the page that says so.
  void network.isReachable().then(isReachable => {
    if (isReachable !== false) return;
    setTimeout(() => {
      if (isWatching && lastReport !== true) setAppError('network');
    }, OFFLINE_START_DELAY);
  });

  return () => {
    isWatching = false;
    stopListening();
    forgetLoss();
  };
}

export const useSetupNetworkConnectionChange = () => useEffect(watchNetwork, []);
