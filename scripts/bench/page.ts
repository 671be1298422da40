import type { Browser, CDPSession, Page } from 'playwright-core';

export const PHONE = { width: 375, height: 667 };

export const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)]!;

/** How often slower the processor is, and whether the network is a phone's far from town. */
export type Conditions = { slowdown: number; isNetworkSlow?: boolean };

/** Bytes a second, and milliseconds for each request. */
const SLOW_NETWORK = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 94_000 };

export async function setConditions(
  session: Pick<CDPSession, 'send'>,
  { slowdown, isNetworkSlow }: Conditions,
) {
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  if (isNetworkSlow) await session.send('Network.emulateNetworkConditions', SLOW_NETWORK);
}

/** A page on a phone that has never been here. */
export async function openPhone(browser: Browser) {
  const context = await browser.newContext({ viewport: PHONE, hasTouch: true });
  const page = await context.newPage();
  return { context, page, session: await context.newCDPSession(page) };
}

/** Paths of elements, for `seen`. */
export const byText = (text: string) => `//*[text()=${JSON.stringify(text)}]`;
export const byId = (testId: string) => `//*[@data-testid=${JSON.stringify(testId)}]`;
export const byLabel = (label: string) => `//*[@aria-label=${JSON.stringify(label)}]`;
export const button = (text: string) => `//*[@role="button"][contains(., ${JSON.stringify(text)})]`;

/** Taps what can be seen as a finger does: at once, with no look at the page before. */
export async function tap(page: Page, path: string) {
  const place = await page.locator(`xpath=${path}`).locator('visible=true').last().boundingBox();
  if (!place) throw new Error(`There is nothing to tap: ${path}`);
  await page.touchscreen.tap(place.x + place.width / 2, place.y + place.height / 2);
}

/**
 * Runs in the page: the time since the visit's begin at which such an element can be seen, with nothing above it and the
 * boot splash gone.
 */
export const seen = (path: string) =>
  new Promise<number>((resolve, reject) => {
    const isSeen = (element: Element) => {
      const { x, y, width, height } = element.getBoundingClientRect();
      const top = document.elementFromPoint(x + width / 2, y + height / 2);
      return !!top && (element.contains(top) || top.contains(element));
    };
    const look = () => {
      const found = document.evaluate(path, document, null, XPathResult.ORDERED_NODE_SNAPSHOT_TYPE);
      const elements = Array.from(
        { length: found.snapshotLength },
        (_, index) => found.snapshotItem(index) as Element,
      );
      const now = performance.now();
      if (!document.getElementById('boot-splash') && elements.some(isSeen)) resolve(now);
      else if (now > end) reject(new Error(`This is not to be seen: ${path}`));
      else requestAnimationFrame(look);
    };
    const end = performance.now() + 20000;
    look();
  });
