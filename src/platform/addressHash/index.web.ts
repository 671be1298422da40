import type { AddressHash } from './types';

const getHash = () => decodeURIComponent(window.location.hash.slice(1));

export const addressHash: AddressHash = {
  read: async () => getHash(),
  write: hash => window.history.replaceState(window.history.state, '', `#${encodeURI(hash)}`),
  listen(listener) {
    const tell = () => listener(getHash());
    window.addEventListener('hashchange', tell);
    return () => window.removeEventListener('hashchange', tell);
  },
};
