let region: HTMLElement | undefined;
let forgetting: ReturnType<typeof setTimeout> | undefined;

/** In ms. The text would otherwise stay at the end of every page. */
const KEPT_FOR = 5000;

/**
 * An element whose changes screen readers speak. It is in a closed shadow root, so that tests and searches don't find
 * its text on the page.
 */
function createRegion(): HTMLElement {
  const host = document.body.appendChild(document.createElement('div'));
  // `position: fixed`, because the element would otherwise make the page one pixel higher than the window.
  host.style.cssText =
    'clip-path: inset(50%); height: 1px; left: 0; overflow: hidden; position: fixed; top: 0; width: 1px;';
  const created = document.createElement('div');
  created.ariaLive = 'polite';
  host.attachShadow({ mode: 'closed' }).append(created);
  return created;
}

/** Has a screen reader say the text. */
export function announce(text: string): void {
  const place = (region ??= createRegion());
  place.textContent = '';
  // Screen readers speak only changes. Clearing the text first makes them repeat the same text.
  setTimeout(() => {
    place.textContent = text;
  }, 50);
  clearTimeout(forgetting);
  forgetting = setTimeout(() => {
    place.textContent = '';
  }, KEPT_FOR);
}
