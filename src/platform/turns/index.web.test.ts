import type { Turns } from './types';

/** In a browser that blocks the shop's storage. */
test('a browser that refuses its locks hinders nothing', async () => {
  const refuse = () => Promise.reject(new DOMException('Denied', 'SecurityError'));
  const locks = { request: refuse, query: refuse };
  Object.defineProperty(globalThis, 'navigator', { configurable: true, value: { locks } });
  const { turns } = require('./index.web') as { turns: Turns };
  expect(await turns.inTurn('x', async () => 'done')).toBe('done');
  turns.startUse('x');
  expect(await turns.isInUse('x')).toBe(false);
});
