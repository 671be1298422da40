const page = document.documentElement;

/** Where keys belong to what has the focus: a field, or a wheel. */
const TAKES_KEYS = 'input, textarea, select, [role=slider]';
/** The space bar presses them. */
const PRESSABLE = 'a, button, [tabindex="0"]';

/** What scrolls up and down in the middle of the frame: the open page, or the window above it. */
function findScroller(): Element | undefined {
  const { left, top, width, height } = document.body.getBoundingClientRect();
  let element = document.elementFromPoint(left + width / 2, top + height / 2);
  // A picker's wheel is only turned from within.
  if ([element, document.activeElement].some(place => place?.closest('[role=slider]'))) return undefined;
  const scrolls = (box: Element) =>
    box.scrollHeight > box.clientHeight && /auto|scroll/.test(getComputedStyle(box).overflowY);
  while (element && !scrolls(element)) element = element.parentElement;
  return element ?? undefined;
}

/** A window that is too low for the page scrolls by itself. */
const isLeftToBrowser = () => page.scrollHeight > page.clientHeight;

/** How far a key scrolls, as browsers do. */
function getDistance({ key, shiftKey }: KeyboardEvent, { clientHeight, scrollHeight }: Element) {
  const most = clientHeight * 0.875;
  const distances: Record<string, number> = {
    ArrowDown: 40,
    ArrowUp: -40,
    PageDown: most,
    PageUp: -most,
    ' ': shiftKey ? -most : most,
    End: scrollHeight,
    Home: -scrollHeight,
  };
  return distances[key];
}

/** In pixels, how far the view has still to go. With the browser's own smooth scrolling quick presses wouldn't add up. */
let rest = 0;

function roll(view: Element) {
  const before = view.scrollTop;
  const step = Math.trunc(rest / 4) || Math.sign(rest);
  view.scrollTop += step;
  rest = view.scrollTop === before ? 0 : rest - step;
  if (rest !== 0) requestAnimationFrame(() => roll(view));
}

function scroll(view: Element, distance: number) {
  const isRolling = rest !== 0;
  rest += Math.round(distance);
  if (!isRolling) roll(view);
}

function scrollByKey(event: KeyboardEvent) {
  const target = event.target as Element;
  const isModified = event.altKey || event.ctrlKey || event.metaKey;
  if (event.defaultPrevented || isModified || isLeftToBrowser()) return;
  if (target.closest(event.key === ' ' ? `${TAKES_KEYS}, ${PRESSABLE}` : TAKES_KEYS)) return;
  const scroller = findScroller();
  const distance = scroller && getDistance(event, scroller);
  if (!distance) return;
  // The browser would scroll it too, after a click into it.
  event.preventDefault();
  scroll(scroller, distance);
}

function scrollByWheel({ target, ctrlKey, deltaY, deltaMode }: WheelEvent) {
  if (target !== page || ctrlKey || isLeftToBrowser()) return;
  const scroller = findScroller();
  // Some browsers count lines, or pages.
  const unit = [1, 20, scroller?.clientHeight ?? 0][deltaMode] ?? 1;
  if (scroller) scroll(scroller, deltaY * unit);
}

/** At a desk, keys and the mouse wheel also scroll the page before a click into it, and beside the frame. */
export function scrollFromOutside() {
  document.addEventListener('keydown', scrollByKey);
  document.addEventListener('wheel', scrollByWheel, { passive: true });
}
