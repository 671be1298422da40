/** A shorter movement, in pixels, is a click. */
const THRESHOLD = 5;

/** How far a released view scrolls on: the distance of so many ms at its last speed. */
const ROLL = 300;
const GLIDE_DURATION = 300;

/** The nearest view around the element that scrolls sideways. */
function findScroller(element: Element | null): HTMLElement | null {
  for (let parent = element; parent instanceof HTMLElement; parent = parent.parentElement) {
    const isWider = parent.scrollWidth > parent.clientWidth + 1;
    if (isWider && /auto|scroll/.test(getComputedStyle(parent).overflowX)) return parent;
  }
  return null;
}

/** A click follows the release of a finger by this many milliseconds at most. */
const CLICK_DELAY = 100;

/** Ignores the click event that a browser sends after a drag. */
export function swallowNextClick() {
  const swallow = (event: MouseEvent) => {
    event.preventDefault();
    event.stopPropagation();
  };
  document.addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => document.removeEventListener('click', swallow, { capture: true }), CLICK_DELAY);
}

/** Scrolls to a place and comes to rest there, unless it is stopped. */
function glide(scroller: HTMLElement, target: number, stopped: AbortSignal, onRest: () => void) {
  const from = scroller.scrollLeft;
  const startedAt = performance.now();
  const step = () => {
    if (stopped.aborted) return;
    const left = 1 - Math.min((performance.now() - startedAt) / GLIDE_DURATION, 1);
    scroller.scrollLeft = target + (from - target) * left ** 3;
    if (left > 0) requestAnimationFrame(step);
    else onRest();
  };
  step();
}

/** The scroll offsets at which a paged view snaps: its centred cards, or else each width of its own. */
function findPages({ firstElementChild: content, clientWidth, scrollWidth }: HTMLElement): number[] {
  const cards = (Array.from(content?.children ?? []) as HTMLElement[]).filter(
    card => getComputedStyle(card).scrollSnapAlign === 'center',
  );
  const pages =
    cards.length > 0
      ? cards.map(({ offsetLeft, offsetWidth }) => offsetLeft + (offsetWidth - clientWidth) / 2)
      : Array.from({ length: Math.round(scrollWidth / clientWidth) }, (_, index) => index * clientWidth);
  return pages.map(page => Math.min(Math.max(page, 0), scrollWidth - clientWidth));
}

/** The scroll offset at which a released view stops. Paged views move by one page at most. */
function findRest(scroller: HTMLElement, start: number, speed: number, isPaged: boolean): number {
  const place = scroller.scrollLeft + speed * ROLL;
  if (!isPaged) return place;
  const pages = findPages(scroller);
  const distances = (from: number) => pages.map(page => Math.abs(page - from));
  const findNearest = (from: number) => distances(from).indexOf(Math.min(...distances(from)));
  const page = findNearest(start);
  return pages[Math.min(Math.max(findNearest(place), page - 1), page + 1)]!;
}

let running = new AbortController();

function startDrag(down: PointerEvent) {
  const scroller = down.pointerType === 'mouse' && down.button === 0 && findScroller(down.target as Element);
  if (!scroller) return;

  running.abort();
  running = new AbortController();
  const { signal } = running;
  const ending = new AbortController();
  const start = scroller.scrollLeft;
  let isPaged = false;
  let isDragging = false;
  let last = { x: down.clientX, time: down.timeStamp, speed: 0 };

  const move = ({ clientX, timeStamp }: PointerEvent) => {
    if (!isDragging) {
      if (Math.abs(clientX - down.clientX) < THRESHOLD) return;
      isDragging = true;
      isPaged =
        getComputedStyle(scroller).scrollSnapType !== 'none' || scroller.style.scrollSnapType === 'none';
      // With scroll snapping the browser would move the view back to a page during the drag.
      if (isPaged) scroller.style.scrollSnapType = 'none';
    }
    scroller.scrollLeft = start + down.clientX - clientX;
    last = { x: clientX, time: timeStamp, speed: (last.x - clientX) / Math.max(timeStamp - last.time, 1) };
  };
  const release = () => {
    ending.abort();
    if (!isDragging) return;
    swallowNextClick();
    glide(scroller, findRest(scroller, start, last.speed, isPaged), signal, () => {
      scroller.style.scrollSnapType = '';
    });
  };
  const options = { signal: ending.signal };
  window.addEventListener('pointermove', move, options);
  window.addEventListener('pointerup', release, options);
  window.addEventListener('pointercancel', release, options);
}

/** Makes all horizontal lists of the app draggable with a mouse. */
export const enableMouseDrag = () => document.addEventListener('pointerdown', startDrag);
