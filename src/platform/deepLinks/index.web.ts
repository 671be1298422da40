import { onLocalEvent } from '@/platform/localEvents';
import { record } from '@/platform/recorder';
import { localOrigin } from '@/platform/settings/localOrigin';
import { createInbox } from '@/utils/createInbox';

import { LOCAL_PATHS } from '../../../config/localPlatform';
import type { DeepLinks, LinkContent, LinkContentProperties, OpenedLink } from './types';

/** The local platform creates and resolves the short links. */
const linkService = () => `${localOrigin()}${LOCAL_PATHS.deepLinks}`;

const opened = createInbox<OpenedLink>();
let isSubscribed = false;

/**
 * Accepts only a code after the service's address, so that a crafted link can't reach other paths of the local
 * platform.
 */
const isShortLink = (url: string) =>
  url.startsWith(`${linkService()}/`) && /^\w+([?#]|$)/.test(url.slice(linkService().length + 1));

async function resolve(url: string): Promise<OpenedLink> {
  if (!isShortLink(url)) return { params: { '+clicked_branch_link': false }, uri: url };
  const answer = await fetch(url, { headers: { Accept: 'application/json' } });
  return answer.ok ? answer.json() : { error: `The link service answers ${answer.status}` };
}

const open = async (url: string) => opened.deliver(await resolve(url).catch(error => ({ error })));

/**
 * A short link redirects to the app with the link as a query parameter. It is removed, so that a reload doesn't open it
 * again.
 */
function takeLinkFromAddress(): string | null {
  const address = new URL(window.location.href);
  const link = address.searchParams.get('link');
  if (link === null) return null;
  address.searchParams.delete('link');
  window.history.replaceState(window.history.state, '', address);
  return link;
}

function subscribe() {
  if (isSubscribed) return;
  isSubscribed = true;
  onLocalEvent('link', link => opened.deliver(link as OpenedLink));
  const link = takeLinkFromAddress();
  if (link) void open(link);
}

const contentOf = new WeakMap<LinkContent, LinkContentProperties>();

/** The parameters that a link to some content brings. */
const toParams = ({ canonicalUrl, title, contentDescription, contentMetadata }: LinkContentProperties) => ({
  $canonical_url: canonicalUrl,
  $og_title: title,
  $og_description: contentDescription,
  ...contentMetadata?.customMetadata,
});

const deepLinks: DeepLinks = {
  onLinkOpened(listener) {
    subscribe();
    return opened.listen(listener);
  },
  setBranchIdentity: userId => record('branch', 'setIdentity', userId),
  setIsBranchTrackingEnabled: isEnabled => record('branch', 'setTrackingEnabled', isEnabled),

  async logBranchEvent({ eventName, params, contentItems = [] }) {
    const items = [contentItems].flat().map(item => contentOf.get(item));
    record('branch', 'logEvent', { eventName, params, contentItems: items });
  },
  async createBranchUniversalObject({ canonicalIdentifier, properties }) {
    const content: LinkContent = {
      async generateShortUrl(linkProperties, controlParams) {
        const params = { ...toParams(properties), ...controlParams, '~feature': linkProperties?.feature };
        const answer = await fetch(linkService(), {
          method: 'POST',
          headers: { 'Content-Type': 'application/json' },
          body: JSON.stringify({ params }),
        });
        if (!answer.ok) throw new Error(`The link service answers ${answer.status}`);
        return answer.json();
      },
      release: () => undefined,
    };
    contentOf.set(content, { canonicalIdentifier, ...properties });
    return content;
  },
  isBranchLink: isShortLink,
  openBranchURL: open,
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
