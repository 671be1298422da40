/*
 * People go on typing while a window opens for their text, or closes and leads to the next field. Nothing of that is lost:
 * it waits until the focus has arrived there.
 */

/** The props of a field that opens a window for what is typed on it. */
export const opensForTyping: object = { 'aria-haspopup': 'dialog' };

const OPENER = '[aria-haspopup="dialog"]';
const WHEEL = '[role="slider"]';
const TAKES_TEXT = `:is(input, textarea, ${WHEEL}):not([inert] *)`;
const NOWHERE = ':is(body, [inert] *)';

/** In ms. A press that has led to no field by then leads to none. */
const LONGEST_WAIT = 3000;

/** Tab and Escape lead to a field, which is then typed on. Any other press may lead on from there. */
let isOnField = false;

/** What has been typed since the last press while the focus was on its way. Undefined when it isn't. */
let waiting: string | undefined;
let timer: ReturnType<typeof setTimeout>;

function press(leadsToField: boolean, text = '') {
  isOnField = leadsToField;
  waiting = text;
  clearTimeout(timer);
  timer = setTimeout(() => (waiting = undefined), LONGEST_WAIT);
}

/** Types what has waited, once the focus has arrived. */
function handOver() {
  const focused = document.activeElement;
  if (!waiting || !(focused instanceof HTMLElement)) return;
  const text = waiting;
  if (isOnField && focused.matches(OPENER)) {
    press(false, text);
    focused.click();
  } else if (focused.matches(TAKES_TEXT)) {
    waiting = '';
    if (!focused.matches(WHEEL)) document.execCommand('insertText', false, text);
    else for (const key of text) focused.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
  }
}

function take(event: Event, text: string) {
  const focused = document.activeElement;
  const isArrived = !!focused?.matches(TAKES_TEXT);
  if (isArrived && event.target === focused) return;
  // The space bar presses.
  if (!waiting && !text.trim()) return press(false);
  const canOpen = isOnField && focused?.matches(OPENER);
  const isOnItsWay = waiting !== undefined && focused?.matches(`${OPENER}, ${NOWHERE}`);
  if (!isArrived && !canOpen && !isOnItsWay) return;
  event.preventDefault();
  waiting = (waiting ?? '') + text;
  handOver();
}

const selectAll = () => (document.activeElement as Partial<HTMLInputElement>).select?.();

/** What is typed takes the place of what was typed in that window the last time. A finger may only want to correct it. */
function selectWhenOpen({ target, pointerType }: PointerEvent) {
  if (pointerType !== 'touch' && (target as Element).closest(OPENER)) {
    document.addEventListener('focusin', selectAll, { once: true });
  }
}

document.addEventListener('click', selectWhenOpen, true);
document.addEventListener('pointerdown', () => press(false), true);
document.addEventListener('focusin', () => queueMicrotask(handOver));
document.addEventListener('paste', event => take(event, event.clipboardData?.getData('text') ?? ''), true);
// Below the document, whose own listeners let the focus arrive.
document.documentElement.addEventListener(
  'keydown',
  event => {
    const { key, altKey, ctrlKey, metaKey } = event;
    const focused = document.activeElement;
    if (focused?.matches(WHEEL) && event.target !== focused) {
      event.preventDefault();
      event.stopPropagation();
      focused.dispatchEvent(new KeyboardEvent('keydown', event));
    } else if (key === 'Enter') press(false);
    else if (key === 'Escape') press(true);
    // From a wheel it takes the choice.
    else if (key === 'Tab') press(!focused?.matches(WHEEL));
    else if (key === 'Backspace') waiting = waiting?.slice(0, -1);
    else if (key.length === 1 && !altKey && !ctrlKey && !metaKey) take(event, key);
  },
  true,
);
