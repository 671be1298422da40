import { performance } from 'node:perf_hooks';
import { setInterval, setTimeout } from 'node:timers';
import { runInNewContext } from 'node:vm';

/** Globals that exist both in Node and on phones. */
const SHARED = ['atob', 'btoa', 'clearInterval', 'clearTimeout', 'global', 'TextDecoder', 'TextEncoder'];

/** Language features of Node that the phones' JavaScript engine lacks. */
const UNKNOWN: Record<string, string> = {
  globalThis: 'Atomics SharedArrayBuffer WebAssembly',
  Array: 'fromAsync',
  Intl: 'DisplayNames DurationFormat ListFormat Locale PluralRules RelativeTimeFormat Segmenter',
  Promise: 'try',
  RegExp: 'escape',
};

const FRAME = 16;

/** Timers are numbers on a phone. */
const timers = {
  setTimeout: (...timer: [() => void, number]) => Number(setTimeout(...timer)),
  setInterval: (...timer: [() => void, number]) => Number(setInterval(...timer)),
  requestAnimationFrame: (draw: (time: number) => void) =>
    Number(setTimeout(() => draw(performance.now()), FRAME)),
  cancelAnimationFrame: clearTimeout,
};

/** Removes all globals that don't exist on phones. Code that needs them must keep a reference before. */
export function forgetNode() {
  const kept = [...SHARED, ...runInNewContext('Object.getOwnPropertyNames(globalThis)')];
  for (const name of Object.getOwnPropertyNames(globalThis)) {
    if (!kept.includes(name)) Reflect.deleteProperty(globalThis, name);
  }
  for (const [owner, names] of Object.entries(UNKNOWN)) {
    for (const name of names.split(' ')) Reflect.deleteProperty(Reflect.get(globalThis, owner), name);
  }
  Object.assign(globalThis, timers);
}
