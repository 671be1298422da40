import type { Browser, CDPSession } from 'playwright-core';

import { PHONE, seen } from './page.ts';

type Session = Pick<CDPSession, 'send'>;

/** The commands of a tab that the driver itself has not attached to: they go through the browser's own session. */
async function attach(browserSession: CDPSession, targetId: string): Promise<Session> {
  const { sessionId } = await browserSession.send('Target.attachToTarget', { targetId, flatten: false });
  const answers = new Map<number, PromiseWithResolvers<never>>();
  browserSession.on('Target.receivedMessageFromTarget', event => {
    if (event.sessionId !== sessionId) return;
    const { id, result, error } = JSON.parse(event.message);
    if (error) answers.get(id)?.reject(new Error(error.message));
    else answers.get(id)?.resolve(result as never);
  });
  return {
    async send(method, params) {
      const id = answers.size + 1;
      const answer = Promise.withResolvers<never>();
      answers.set(id, answer);
      const message = JSON.stringify({ id, method, params });
      await browserSession.send('Target.sendMessageToTarget', { sessionId, message });
      return answer.promise;
    },
  };
}

/** Runs in the page: the middle of the newest such element that can be seen. */
const findPlace = (path: string) => {
  const found = document.evaluate(path, document, null, XPathResult.ORDERED_NODE_SNAPSHOT_TYPE);
  const element = found.snapshotItem(found.snapshotLength - 1) as Element;
  const { x, y, width, height } = element.getBoundingClientRect();
  return { x: x + width / 2, y: y + height / 2 };
};

async function openTab(browserSession: CDPSession, browserContextId: string) {
  const target = { url: 'about:blank', browserContextId };
  const { targetId } = await browserSession.send('Target.createTarget', target);
  const session = await attach(browserSession, targetId);
  await session.send('Emulation.setDeviceMetricsOverride', { ...PHONE, deviceScaleFactor: 1, mobile: false });
  await session.send('Emulation.setTouchEmulationEnabled', { enabled: true });

  async function evaluate<Result>(run: (path: string) => Result, path: string): Promise<Awaited<Result>> {
    const expression = `(${run})(${JSON.stringify(path)})`;
    const answer = await session.send('Runtime.evaluate', {
      expression,
      awaitPromise: true,
      returnByValue: true,
    });
    if (answer.exceptionDetails) throw new Error(answer.exceptionDetails.exception?.description);
    return answer.result.value;
  }
  return {
    session,
    open: (url: string) => session.send('Page.navigate', { url }),
    /** Waits for such an element, and gives the time since the visit's begin. */
    see: (path: string) => evaluate(seen, path),
    async tap(path: string) {
      const touchPoints = [await evaluate(findPlace, path)];
      await session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
      await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    },
    close: () => browserSession.send('Target.closeTarget', { targetId }),
  };
}

/**
 * A phone that has never been here. The driver's own tabs watch the network, which delays a page's first request by some
 * 100 ms; these don't.
 */
export async function openBarePhone(browser: Browser) {
  const session = await browser.newBrowserCDPSession();
  const { browserContextId } = await session.send('Target.createBrowserContext');
  return {
    openTab: () => openTab(session, browserContextId),
    async close() {
      await session.send('Target.disposeBrowserContext', { browserContextId });
      await session.detach();
    },
  };
}
