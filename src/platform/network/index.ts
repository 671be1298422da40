import NetInfo from '@react-native-community/netinfo';

import { settings } from '@/platform/settings';

import type { Network } from './types';

/** If the system doesn't know, a request to the platform decides. Any answer proves that there is a network. */
NetInfo.configure({ reachabilityUrl: settings.BASE_URL, reachabilityTest: async () => true });

export const network: Network = {
  isReachable: async () => (await NetInfo.fetch()).isInternetReachable,
  onChange: listener => NetInfo.addEventListener(({ isInternetReachable }) => listener(isInternetReachable)),
};
