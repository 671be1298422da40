import type { LinkContent, LinkContentProperties, LinkParams, OpenedLink } from '@/platform/deepLinks/types';
import { createInbox } from '@/utils/createInbox';

const opened = createInbox<OpenedLink>();

/** Opens the app with a link, as if from outside. */
export const openLink = (params: LinkParams, uri = '') => opened.deliver({ params, uri });

const createLinkContent = ({ contentMetadata }: LinkContentProperties): LinkContent => ({
  // The link holds what it stands for.
  generateShortUrl: async () => ({ url: JSON.stringify(contentMetadata?.customMetadata ?? {}) }),
  release: () => undefined,
});

export const onLinkOpened = opened.listen;
export const setBranchIdentity = jest.fn();
export const setIsBranchTrackingEnabled = jest.fn();
export const logBranchEvent = jest.fn().mockResolvedValue(undefined);
export const createBranchUniversalObject = async ({ properties }: { properties: LinkContentProperties }) =>
  createLinkContent(properties);
export const isBranchLink = (url: string) => url.startsWith('{');
export const openBranchURL = async (url: string) =>
  isBranchLink(url) ? openLink(JSON.parse(url)) : openLink({ '+clicked_branch_link': false }, url);
