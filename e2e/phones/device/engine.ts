import { performance } from 'node:perf_hooks';
import { setInterval, setTimeout } from 'node:timers';
import { runInNewContext } from 'node:vm';

/** What phones offer beside the language, as Node does. */
const SHARED = ['atob', 'btoa', 'clearInterval', 'clearTimeout', 'global', 'TextDecoder', 'TextEncoder'];

/** What Node's engine knows of the language and that of phones doesn't. */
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

/** Leaves the app no more than it finds on a phone. What is to use the rest must have taken it before. */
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
