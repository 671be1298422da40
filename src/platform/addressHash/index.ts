import { Linking } from 'react-native';

import type { AddressHash } from './types';

const getHash = (url?: string | null) => decodeURIComponent(url?.split('#')[1] ?? '');

export const addressHash: AddressHash = {
  read: async () => getHash(await Linking.getInitialURL()),
  write: () => undefined,
  listen(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(getHash(url)));
    return () => subscription.remove();
  },
};
