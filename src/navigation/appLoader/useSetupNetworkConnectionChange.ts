import { onlineManager } from '@tanstack/react-query';
import { useEffect } from 'react';

import { network } from '@/platform/network';
import type { Reachability } from '@/platform/network/types';
import { forgetOpened, restartApp } from '@/platform/restart';
import { doSetError, getAppError } from '@/store/error';
import { getStore, getStoreState } from '@/store/getStore';
import { pause } from '@/utils/pause';

/** A shorter loss of the network changes nothing that the shopper sees. */
export const SET_ERROR_TIMEOUT = 10000;
const OFFLINE_START_DELAY = 500;

const setAppError = (error: string) => void getStore().dispatch(doSetError(error));

/** Set from the loss of the network until its return, also after the timeout. */
let offlineTimer: ReturnType<typeof setTimeout> | undefined;

const forgetLoss = () => {
  clearTimeout(offlineTimer);
  offlineTimer = undefined;
};

/** Since the start of the app. */
let hasHadNetwork = false;

function takeReport(isReachable: Reachability) {
  if (isReachable === null) return;
  // Screens that failed meanwhile ask again. A phone doesn't tell the queries by itself.
  onlineManager.setOnline(isReachable);
  if (!isReachable) {
    offlineTimer ??= setTimeout(() => setAppError('network'), SET_ERROR_TIMEOUT);
    return;
  }
  // Otherwise everything is as it was before the loss: an address that was being typed, an open checkout.
  const mustStartAnew = !hasHadNetwork && getAppError(getStoreState().error) !== '';
  hasHadNetwork = true;
  forgetLoss();
  setAppError('');
  if (!mustStartAnew) return;
  forgetOpened();
  requestAnimationFrame(() => void restartApp());
}

/** Returns a function that stops it. */
function watchNetwork(): () => void {
  const stopListening = network.onChange(takeReport);
  return () => {
    stopListening();
    forgetLoss();
  };
}

/** The least time, in ms, for which the shopper sees that the app looks. */
const SHORTEST_LOOK = 500;

/** Looks whether the network is back. */
export async function lookForNetwork() {
  await pause(SHORTEST_LOOK);
  takeReport(await network.isReachable());
}

const isOffline = async () => (await network.isReachable()) === false;

/** Without a network at the start, the error shows without the delay. Returns a function that stops it. */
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
  useEffect(checkNetwork, []);
}
