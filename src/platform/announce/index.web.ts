let region: HTMLElement | undefined;

/** A place that screen readers listen to. It is closed, so that nothing else finds its text on the page. */
function createRegion(): HTMLElement {
  const host = document.body.appendChild(document.createElement('div'));
  // Below the app it would make the page a pixel higher than the window.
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
  // Only a change is read, also when the text is the same as before.
  setTimeout(() => {
    place.textContent = text;
  }, 50);
}
