import { settings } from '@/platform/settings';

export const CANCEL_PATH = 'payment-webview-cancel';

const returnUrl = settings.BASE_DOTCOM_URL;

/** The addresses to which a payment provider's page redirects when the shopper has paid or cancelled. */
export const checkoutUrls = { returnUrl, cancelUrl: `${returnUrl}/${CANCEL_PATH}` };

/** Splits a web address. Both parts are undefined for any other text. */
export function readAddress(url: string): { origin?: string; path?: string } {
  const [, origin, path] = /^(https?:\/\/[^/?#]+)([^?#]*)/i.exec(url) ?? [];
  return { origin: origin?.toLowerCase(), path };
}

export type PageEnd = 'cancelled' | 'finished';

/**
 * Whether a provider's page has redirected to one of the `checkoutUrls`, and to which. Only origin and path are
 * compared, since providers may repeat the return address in their own query.
 */
export function getRedirectEnd(url: string): PageEnd | undefined {
  const { origin, path = '' } = readAddress(url);
  const { origin: ownOrigin, path: ownPath = '' } = readAddress(returnUrl);
  if (!origin || origin !== ownOrigin) return undefined;
  const isOurs = path === ownPath || path.startsWith(`${ownPath.replace(/\/$/, '')}/`);
  if (!isOurs) return undefined;
  return path.includes(CANCEL_PATH) ? 'cancelled' : 'finished';
}
