import type { KeyboardEvent as FieldKeyEvent } from 'react';
import { flushSync } from 'react-dom';
import type { TextInputInstance } from 'react-native';

import { catchUp } from '@/platform/taps/afterNextPicture';

import { isAtDesk, selectText } from './desk';

/**
 * The props of a field that opens a window for what is typed on it. Safari's Tab key passes by a button, unless it has a
 * `tabIndex`.
 */
export const opensForTyping: object = { 'aria-haspopup': 'dialog', tabIndex: 0 };

/** The props of what stands between two fields and isn't filled in. What is typed for the next field would be lost there. */
export const passedByKeys: object = { tabIndex: -1 };

/** The props of the field in that window, which keys leave as they leave other fields. `leave` takes what was typed. */
export const leftByKeys = (leave: (isBackwards: boolean) => void): object => ({
  // The keys that lead to its suggestions know the field by this.
  'aria-autocomplete': 'list',
  onKeyPress(event: FieldKeyEvent) {
    const isTab = event.key === 'Tab';
    if (!isTab && !(event.key === 'Enter' && isAtDesk())) return;
    const isBackwards = isTab && event.shiftKey;
    flushSync(() => leave(isBackwards));
    // The field that led here takes the focus back, and the browser leads on from there.
    if (isBackwards) catchUp();
    else event.preventDefault();
  },
});

const OPENER = '[aria-haspopup="dialog"]';

/**
 * Leads on to a field, or opens its window. At a desk it does so as the Tab key: what is typed takes the place of the old
 * text, and the window gives the focus back to its own field.
 */
export function enterField(field: TextInputInstance, open = () => field.focus()) {
  if (!isAtDesk()) return open();
  const opener = (field as unknown as Element).closest<HTMLElement>(OPENER);
  if (opener) {
    opener.focus();
    opener.click();
  } else {
    open();
    selectText();
  }
}

/** Characters, and what is pasted. */
function isText({ key, altKey, ctrlKey, metaKey }: KeyboardEvent) {
  return ctrlKey || metaKey ? key.toLowerCase() === 'v' : key.length === 1 && key !== ' ' && !altKey;
}

/** Whoever types doesn't wait for a window to open or to close: each key goes to where the one before has led. */
function sendOn(event: KeyboardEvent) {
  const opener = document.activeElement;
  if (opener instanceof HTMLElement && opener.matches(OPENER) && isText(event)) {
    flushSync(() => opener.click());
    catchUp();
  }
  const focused = document.activeElement;
  if (!focused || focused === document.body || focused === event.target) return;
  // The browser has sent it to where the focus was, but lets it have its effect where the focus is.
  event.stopImmediatePropagation();
  if (!focused.dispatchEvent(new KeyboardEvent('keydown', event))) event.preventDefault();
}

/** Whether the last press was a finger's. Older browsers don't tell it with the click. */
let isByFinger = false;
const notePress = (event: Event) => (isByFinger = (event as PointerEvent).pointerType === 'touch');

/** What is typed takes the place of what was typed in that window the last time. A finger may only want to correct it. */
function selectWhenOpen({ target }: Event) {
  if (!isByFinger && (target as Element).closest(OPENER)) {
    document.addEventListener('focusin', selectText, { once: true });
  }
}

/** The last key, if an input method took it. */
let takenKey = '';

/**
 * Keys choose Chinese characters before they are in the field. The page has no part in that, nor in what a browser sends as
 * it fills in a field: a `keydown` without a `key`.
 */
function pass(event: KeyboardEvent) {
  // Here too, because the listener that does it for all keys may come after this one.
  catchUp();
  // Safari has already ended `isComposing` with the key that ends the choice. Its `keyCode` still tells.
  const isTaken = event.isComposing || event.keyCode === 229 || !event.key;
  takenKey = isTaken ? event.code : '';
  if (isTaken) event.stopPropagation();
  else sendOn(event);
}

function passRelease(event: KeyboardEvent) {
  if (takenKey && event.code === takenKey) event.stopPropagation();
}

addEventListener('pointerdown', notePress, true);
addEventListener('keydown', notePress, true);
addEventListener('keydown', pass, true);
addEventListener('keyup', passRelease, true);
document.addEventListener('click', selectWhenOpen, true);
