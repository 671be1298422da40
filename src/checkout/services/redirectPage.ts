import { settings } from '@/platform/settings';

export const CANCEL_PATH = 'payment-webview-cancel';

const returnUrl = settings.BASE_DOTCOM_URL;

/** Where a provider's page leads when the shopper has finished there. */
export const checkoutUrls = { returnUrl, cancelUrl: `${returnUrl}/${CANCEL_PATH}` };

/** Of anything but a web address, nothing. */
export function readAddress(url: string): { origin?: string; path?: string } {
  const [, origin, path] = /^(https?:\/\/[^/?#]+)([^?#]*)/i.exec(url) ?? [];
  return { origin: origin?.toLowerCase(), path };
}

/**
 * What it means that a provider's page has gone to this address. Only its origin and path count: a provider may carry
 * the return address along in its own query.
 */
export function getRedirectEnd(url: string): 'cancelled' | 'finished' | undefined {
  const { origin, path = '' } = readAddress(url);
  const { origin: ownOrigin, path: ownPath = '' } = readAddress(returnUrl);
  if (!origin || origin !== ownOrigin) return undefined;
  const isOurs = path === ownPath || path.startsWith(`${ownPath.replace(/\/$/, '')}/`);
  if (!isOurs) return undefined;
  return path.includes(CANCEL_PATH) ? 'cancelled' : 'finished';
}
