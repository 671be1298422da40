import type { BackButton } from './types';

/**
 * The page's history gets one entry for every step back that the app has, all with the same address, and one
 * below them, so that a press on the first screen doesn't leave the shop. A second press soon after does.
 */
type Entry = { position?: number };

const LEAVE_WITHIN = 2000;
/** After this a move that was asked for counts as done. */
const LONGEST_MOVE = 1000;

const handlers: (() => boolean)[] = [];
let app: Parameters<BackButton['follow']>[0] = { countSteps: () => 0, goBack: () => undefined };
/** The highest position that has an entry. */
let top = 0;
/** The browser reports a move that this module has asked for as if it were a press. */
let isMoving = false;
let giveUp: ReturnType<typeof setTimeout> | undefined;
let triedToLeaveAt = -Infinity;
/** What stands behind the "#" of the address. All entries have it, unless somebody types another one. */
let hash = '';

const getPosition = () => (window.history.state as Entry | null)?.position ?? 0;

/**
 * By the entry's key where the browser knows it: a page in a frame has entries of its own among these, and a move
 * to one of them is not reported here. It can be asked for again while the browser is late.
 */
function move(steps: number) {
  isMoving = true;
  const navigation = window.navigation as Navigation | undefined;
  const entry = navigation?.entries()[navigation.currentEntry!.index + steps];
  if (entry) {
    const { committed, finished } = navigation!.traverseTo(entry.key);
    // A press meanwhile interrupts it.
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

/** Brings the history to where the app is. */
function adjust() {
  hash = window.location.hash;
  const position = getPosition();
  const target = app.countSteps() + 1;
  if (isMoving || position === target) return;

  if (target <= top) {
    move(target - position);
    return;
  }
  for (let next = position + 1; next <= target; next++) {
    window.history.pushState({ position: next } satisfies Entry, '');
  }
  top = target;
}

/** An open window closes first, as it does on a phone. It listens to the Escape key. */
function closeWindow(): boolean {
  if (!document.querySelector('[role=dialog][aria-modal=true]')) return false;
  document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
  return true;
}

/** On the entry below the first screen. The first press there does nothing, one soon after leaves. */
function isLeaving(): boolean {
  if (getPosition() > 0) return false;
  const before = triedToLeaveAt;
  triedToLeaveAt = performance.now();
  return triedToLeaveAt - before < LEAVE_WITHIN;
}

function onHistoryMoved() {
  const isOtherAddress = window.location.hash !== hash;
  // There are no entries above it.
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

export const backButton: BackButton = {
  addHandler(handler) {
    handlers.unshift(handler);
    return () => void handlers.splice(handlers.indexOf(handler), 1);
  },
  follow(given) {
    app = given;
    top = getPosition();
    window.addEventListener('popstate', onHistoryMoved);
    adjust();
    return adjust;
  },
};
