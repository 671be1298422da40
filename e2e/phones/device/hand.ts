import { performance } from 'node:perf_hooks';
import { setTimeout } from 'node:timers/promises';

import { storage } from './host.ts';
import { dispatch, visibleViews } from './screen.ts';
import type { View } from './screen.ts';

export type Text = string | RegExp;

/** In milliseconds. */
const PATIENCE = 15000;
const LOOK_AGAIN = 20;
/** The app takes two taps on the same thing within half a second for one, and may come to the first a little late. */
const SLOWEST_DOUBLE_TAP = 700;

const isCalled = (wanted: Text) => (name: unknown) =>
  typeof name === 'string' && (typeof wanted === 'string' ? name === wanted : wanted.test(name));

const textOf = ({ name, props, children }: View): string =>
  name === 'RCTRawText' ? String(props.text) : children.map(textOf).join('');

const namesOf = (view: View) => [view.name === 'RCTText' && textOf(view), view.props.accessibilityLabel];

const isDisabled = ({ props }: View) =>
  (props.accessibilityState as { disabled?: boolean } | undefined)?.disabled === true;

/** Waits for a matching view and returns the topmost one. */
async function find(wanted: Text, fits: (view: View, parents: View[]) => boolean): Promise<View> {
  for (const end = performance.now() + PATIENCE; performance.now() < end; await setTimeout(LOOK_AGAIN)) {
    const found = visibleViews().findLast(([view, parents]) => fits(view, parents));
    if (found) return found[0];
  }
  const texts = visibleViews().flatMap(([view]) => (view.name === 'RCTText' ? textOf(view) : []));
  throw new Error(`"${wanted}" never came. The screen shows: ${texts.join(' | ')}`);
}

export async function see(text: Text) {
  await find(text, view => namesOf(view).some(isCalled(text)));
}

let lastTap = { text: '', time: 0 };

export async function tap(text: Text) {
  const view = await find(
    text,
    (view, parents) => namesOf(view).some(isCalled(text)) && ![view, ...parents].some(isDisabled),
  );
  // The view may have been replaced by another one with the same text on the same button.
  if (String(text) === lastTap.text) {
    await setTimeout(lastTap.time + SLOWEST_DOUBLE_TAP - performance.now());
  }
  lastTap = { text: String(text), time: performance.now() };

  // At no place, as when a screen reader presses: nobody knows where things lie.
  const touch = { identifier: 0, pageX: 0, pageY: 0, target: view.tag, timestamp: lastTap.time };
  dispatch(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
  dispatch(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
}

export async function type(field: Text, text: string) {
  const view = await find(
    field,
    view => view.name.includes('TextInput') && namesOf(view).some(isCalled(field)),
  );
  dispatch(view, 'topFocus');
  dispatch(view, 'topChange', { text, eventCount: 1 });
  dispatch(view, 'topBlur');
}

/** Waits until the app is idle, and returns its stored state. */
export async function rest() {
  let before;
  do {
    before = performance.eventLoopUtilization();
    await setTimeout(50);
  } while (performance.eventLoopUtilization(before).utilization > 0.2);
  return storage;
}
