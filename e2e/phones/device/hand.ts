import { performance } from 'node:perf_hooks';
import { setTimeout } from 'node:timers/promises';

import { storage } from './host.ts';
import { allViews, dispatch, nextChange } from './screen.ts';
import type { View } from './screen.ts';

export type Text = string | RegExp;

/** In milliseconds. */
const PATIENCE = 15000;

const textOf = ({ name, props, children }: View): string =>
  name === 'RCTRawText' ? String(props.text) : children.map(textOf).join('');

const isHidden = ({ props }: View) =>
  props.display === 'none' ||
  props.visible === false ||
  props.activityState === 0 ||
  props.accessibilityElementsHidden === true ||
  props.importantForAccessibility === 'no-hide-descendants';

const isDisabled = ({ props }: View) =>
  (props.accessibilityState as { disabled?: boolean } | undefined)?.disabled === true;

/** What a shopper can see, or a screen reader say, from back to front. */
const visibleViews = () => [...allViews()].filter(([view, parents]) => ![view, ...parents].some(isHidden));

const isCalled = (wanted: Text) => (name: unknown) =>
  wanted instanceof RegExp ? typeof name === 'string' && wanted.test(name) : name === wanted;

async function find(wanted: Text, fits: (view: View, parents: View[]) => boolean): Promise<View> {
  const end = performance.now() + PATIENCE;
  for (;;) {
    const found = visibleViews().findLast(([view, parents]) => fits(view, parents));
    if (found) return found[0];
    if (!(await nextChange(end - performance.now()))) {
      const texts = visibleViews().flatMap(([view]) => (view.name === 'RCTText' ? textOf(view) : []));
      throw new Error(`"${wanted}" never came. The screen shows: ${texts.join(' | ')}`);
    }
  }
}

const shows = (wanted: Text) => (view: View) =>
  [view.name === 'RCTText' && textOf(view), view.props.accessibilityLabel].some(isCalled(wanted));

export async function see(text: Text) {
  await find(text, shows(text));
}

export async function tap(text: Text) {
  const isShown = shows(text);
  const view = await find(text, (view, parents) => isShown(view) && ![view, ...parents].some(isDisabled));
  // At no place, as when a screen reader presses: where things lie is unknown.
  const touch = { identifier: 0, pageX: 0, pageY: 0, target: view.tag, timestamp: performance.now() };
  dispatch(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
  dispatch(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
}

export async function type(field: Text, text: string) {
  const isField = ({ name, props }: View) =>
    name.includes('TextInput') && [props.accessibilityLabel, props.placeholder].some(isCalled(field));
  const view = await find(field, isField);
  dispatch(view, 'topFocus');
  dispatch(view, 'topChange', { text, eventCount: 1 });
  dispatch(view, 'topEndEditing', { text });
  dispatch(view, 'topBlur');
}

/** Lays the phone down until it has hardly anything left to do. What it has stored by then is what the next start finds. */
export async function rest() {
  let before = performance.eventLoopUtilization();
  do {
    before = performance.eventLoopUtilization();
    await setTimeout(50);
  } while (performance.eventLoopUtilization(before).utilization > 0.2);
  return storage;
}
