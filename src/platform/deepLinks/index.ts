import { isOpened } from '@/platform/restart';
import { settings } from '@/platform/settings';
import { createInbox } from '@/utils/createInbox';

import type { DeepLinks, OpenedLink } from './types';

/** Loaded with the first call, so that the app starts without it. */
const sdk = () => import('react-native-branch');

const opened = createInbox<OpenedLink>();
let isSubscribed = false;

/** Subscribes only once, because the SDK gives the link that started the app to its first subscriber only. */
async function subscribe() {
  if (isSubscribed) return;
  isSubscribed = true;
  const { default: branch } = await sdk();
  if (isOpened('link')) branch.skipCachedEvents();
  branch.subscribe(opened.deliver);
}

const deepLinks: DeepLinks = {
  onLinkOpened(listener) {
    void subscribe();
    return opened.listen(listener);
  },
  setBranchIdentity: async userId => (await sdk()).default.setIdentity(userId),
  setIsBranchTrackingEnabled: async isEnabled => (await sdk()).default.disableTracking(!isEnabled),

  async logBranchEvent({ eventName, params, contentItems }) {
    const { BranchEvent } = await sdk();
    await new BranchEvent(BranchEvent[eventName], contentItems as never, params).logEvent();
  },
  createBranchUniversalObject: async ({ canonicalIdentifier, properties }) =>
    (await sdk()).default.createBranchUniversalObject(canonicalIdentifier, properties),
  isBranchLink: url => /^https?:\/\/([^/?#]+)/i.exec(url)?.[1]?.toLowerCase() === settings.BRANCH_DOMAIN,
  openBranchURL: async url => (await sdk()).default.openURL(url),
};

export const {
  onLinkOpened,
  setBranchIdentity,
  setIsBranchTrackingEnabled,
  logBranchEvent,
  createBranchUniversalObject,
  isBranchLink,
  openBranchURL,
} = deepLinks;
