import { catchUp } from '@/platform/taps/afterNextPicture';

import type { BackButton } from './types';

/**
 * The browser's history gets one entry for every step back that the app has, all with the same address. One more entry
 * below them catches the back button on the first screen: only a second press soon after leaves the shop.
 */
type Entry = { position?: number };

const LEAVE_WITHIN = 2000;
/** How long, in ms, to wait for the browser to report a move before it counts as done. */
const LONGEST_MOVE = 1000;

const handlers: (() => boolean)[] = [];
let app: Parameters<BackButton['follow']>[0] = { countSteps: () => 0, goBack: () => undefined };
/** The highest position that has an entry. */
let top = 0;
/** True during a move that this module has started. The browser reports it like a press of the back button. */
let isMoving = false;
let giveUp: ReturnType<typeof setTimeout> | undefined;
let triedToLeaveAt = -Infinity;
/** The part of the address after "#". All entries share it, unless the user types another one. */
let hash = '';

const getPosition = () => (window.history.state as Entry | null)?.position ?? 0;

/** Missing in older browsers. */
const navigation = window.navigation as Navigation | undefined;

/** Browsers skip the entries that a page has added before the user did anything on it. Older ones don't tell. */
const mayAddEntries = () => (navigator.userActivation as UserActivation | undefined)?.hasBeenActive ?? true;

const findEntry = (steps: number) => navigation?.entries()[navigation.currentEntry!.index + steps];

/**
 * Moves by the entry's key where the browser supports that: pages in frames add their own entries to the history, and a
 * move to one of those is not reported here. Calling this again during a slow move is harmless.
 */
function move(steps: number) {
  isMoving = true;
  const entry = findEntry(steps);
  if (entry) {
    const { committed, finished } = navigation!.traverseTo(entry.key);
    // The promises reject when the user presses the back button meanwhile.
    void Promise.allSettled([committed, finished]);
  } else {
    window.history.go(steps);
  }

  clearTimeout(giveUp);
  giveUp = setTimeout(() => {
    isMoving = false;
    adjust();
  }, LONGEST_MOVE);
}

/** Adds history entries, or moves back, until the history matches the app's screens. */
function adjust() {
  hash = window.location.hash;
  const position = getPosition();
  const target = app.countSteps() + 1;
  if (isMoving || position === target) return;

  // A page in a frame that leads to another one, such as a payment page, removes all entries above the current one.
  // Without the Navigation API nothing tells, and a step forward is a new entry.
  if (!navigation || !findEntry(top - position)) top = position;
  if (target <= top) {
    move(target - position);
    return;
  }
  if (!mayAddEntries()) return;
  for (let next = position + 1; next <= target; next++) {
    window.history.pushState({ position: next } satisfies Entry, '');
  }
  top = target;
}

/** Closes an open modal window, as the back button does on a phone. Windows listen to the Escape key. */
function closeWindow(): boolean {
  if (!document.querySelector('[role=dialog][aria-modal=true]')) return false;
  document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
  return true;
}

/**
 * Whether a press on the entry below the first screen should leave the page: only the second of two quick presses does.
 */
function isLeaving(): boolean {
  if (getPosition() > 0) return false;
  const before = triedToLeaveAt;
  triedToLeaveAt = performance.now();
  return triedToLeaveAt - before < LEAVE_WITHIN;
}

function onHistoryMoved() {
  catchUp();
  const isOtherAddress = window.location.hash !== hash;
  // A typed address creates a new entry and removes all entries above it.
  if (isOtherAddress) top = getPosition();
  const isPress = !isMoving && !isOtherAddress && getPosition() <= app.countSteps();
  isMoving = false;
  clearTimeout(giveUp);
  if (isPress && !closeWindow()) {
    if (isLeaving()) {
      window.history.back();
      return;
    }
    if (!handlers.some(handler => handler())) app.goBack();
  }
  adjust();
}

const addHandler: BackButton['addHandler'] = handler => {
  handlers.unshift(handler);
  return () => void handlers.splice(handlers.indexOf(handler), 1);
};

export const backButton: BackButton = {
  addHandler,
  leaveToArrow: pressArrow =>
    addHandler(() => {
      pressArrow();
      return true;
    }),
  follow(given) {
    app = given;
    top = getPosition();
    window.addEventListener('popstate', onHistoryMoved);
    window.addEventListener('click', adjust, { capture: true, once: true });
    adjust();
    return adjust;
  },
};
