import NetInfo from '@react-native-community/netinfo';

import { settings } from '@/platform/settings';

import type { Network } from './types';

/** Where the system doesn't know, any answer of the platform tells that there is a network. */
NetInfo.configure({ reachabilityUrl: settings.BASE_URL, reachabilityTest: async () => true });

export const network: Network = {
  isReachable: async () => (await NetInfo.fetch()).isInternetReachable,
  onChange: listener => NetInfo.addEventListener(({ isInternetReachable }) => listener(isInternetReachable)),
};
