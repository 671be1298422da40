import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ComponentRef } from 'react';
import type { View } from 'react-native';

import { afterNextPicture, catchUp } from '@/platform/taps/afterNextPicture';
import { isAtDesk, selectText } from '@/platform/typeAhead/desk';

const FOCUSABLE =
  'a[href], button:enabled, input:enabled, select:enabled, textarea:enabled, iframe, [tabindex="0"]';

/** Open scopes. Only the newest one handles the Tab key. */
const scopes: HTMLElement[] = [];

/** A scope and the siblings after it, which are rendered on top of it and can still be used. */
function findLayers(scope: HTMLElement): Element[] {
  const layers = [...(scope.parentElement?.children ?? [])];
  return layers.slice(layers.indexOf(scope));
}

function findReachable(scope: HTMLElement): HTMLElement[] {
  return findLayers(scope)
    .flatMap(layer => [...layer.querySelectorAll<HTMLElement>(FOCUSABLE)])
    .filter(element => element.offsetParent && !element.closest('[inert]'));
}

/**
 * Makes the Tab key cycle within the newest scope. If it has closed that, it leads on from where the focus returns. If it
 * has opened another one, it leads no further.
 */
function keepWithinScope(event: KeyboardEvent) {
  if (event.key !== 'Tab') return;
  catchUp();
  const scope = scopes.at(-1);
  if (!scope || event.defaultPrevented) return;
  const reachable = findReachable(scope);
  const [first, last] = [reachable[0], reachable.at(-1)];
  const isInside = (element: HTMLElement) => scope.contains(element) || reachable.includes(element);
  const focused = document.activeElement as HTMLElement;
  const isAtEnd = event.shiftKey ? focused === first || focused === scope : focused === last;
  const hasJustOpened = isInside(focused) && !isInside(event.target as HTMLElement);
  if (isInside(focused) && !isAtEnd && !hasJustOpened) return;

  event.preventDefault();
  if (!hasJustOpened) (event.shiftKey ? last : first)?.focus();
}

document.addEventListener('keydown', keepWithinScope);

/**
 * Arrows lead from a field to its suggestions, where Tab takes one as Enter does, and leads on. Whoever types on does so in
 * the field.
 */
function moveThroughSuggestions(event: KeyboardEvent) {
  const scope = scopes.at(-1);
  const field = scope?.querySelector<HTMLElement>('[aria-autocomplete="list"]');
  if (!scope || !field) return;
  const reachable = findReachable(scope);
  const stops = reachable.slice(reachable.indexOf(field));
  const place = stops.indexOf(document.activeElement as HTMLElement);
  const steps: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 };
  const step = steps[event.key];
  const isTyping = event.key.length === 1 || event.key === 'Backspace';
  if (place < 0) return;
  if (isTyping) return field.focus();
  if (step) stops[place + step]?.focus();
  else if (event.key === 'Tab' && !event.shiftKey && place > 0) stops[place]?.click();
  else return;
  event.preventDefault();
}

document.addEventListener('keydown', moveThroughSuggestions, true);

/** A press on the page behind, which can be met while a window slides in, leaves the focus alone. */
document.addEventListener('mousedown', event => {
  const scope = scopes.at(-1);
  const isInside = !scope || findLayers(scope).some(layer => layer.contains(event.target as Node));
  if (!isInside) event.preventDefault();
});

/** A press on a row of a wheel leaves the keys to the wheel. */
document.addEventListener('mousedown', event => {
  const wheel = (event.target as Element).closest<HTMLElement>('[role="slider"]');
  if (!wheel) return;
  event.preventDefault();
  wheel.focus({ preventScroll: true });
});

/**
 * While active, keeps the focus within the view that gets the reference. Afterwards it returns to the element that had
 * it before, or to where `returnFocus` puts it.
 */
export function useFocusScope(isActive: boolean, returnFocus?: () => void) {
  const ref = useRef<ComponentRef<typeof View>>(null);
  // Read during render, because a field inside may take the focus before any effect runs.
  const [opener, setOpener] = useState<Element | null>(null);
  if (isActive !== !!opener) setOpener(isActive ? (document.activeElement ?? document.body) : null);

  const giveBack = useEffectEvent((lastFocus: Element | null) => {
    if (returnFocus) {
      returnFocus();
      // As the Tab key does.
      if (isAtDesk()) selectText();
    } else if (lastFocus instanceof HTMLElement) lastFocus.focus({ preventScroll: true });
  });

  useEffect(() => {
    const scope = ref.current as unknown as HTMLElement | null;
    if (!isActive || !scope) return undefined;

    let lastFocus: Element | null = opener;
    scopes.push(scope);
    scope.tabIndex = -1;
    scope.style.outline = 'none';
    // Setting the focus forces a layout of the whole page, so it waits until the result of the tap has been painted.
    const cancel = afterNextPicture(() => {
      if (scopes.at(-1) !== scope || scope.contains(document.activeElement)) return;
      // A window that led here has given the focus back by now.
      if (document.activeElement !== document.body) lastFocus = document.activeElement;
      // A picker that is shown gets the focus directly, so that the arrow keys work at once.
      (scope.querySelector<HTMLElement>('[role="slider"]:not([inert] *)') ?? scope).focus({
        preventScroll: true,
      });
    });
    return () => {
      cancel();
      scopes.splice(scopes.indexOf(scope), 1);
      afterNextPicture(() => {
        const focused = document.activeElement;
        const isFree = !focused || focused === document.body || scope.contains(focused);
        if (isFree) giveBack(lastFocus);
      });
    };
  }, [isActive, opener]);

  return ref;
}

/**
 * When a covered screen becomes visible again, returns the focus to its last element. Not to text fields, which would
 * open a phone's keyboard.
 */
export function useFocusReturn(isCovered: boolean) {
  const [before, setBefore] = useState({ isCovered, focus: null as Element | null });
  // Read during render, because hiding the covered screen removes the focus.
  if (isCovered !== before.isCovered) {
    setBefore({ isCovered, focus: isCovered ? document.activeElement : before.focus });
  }

  const { focus } = before;
  useEffect(() => {
    const isButton = focus instanceof HTMLElement && !focus.matches('input, textarea');
    if (!isCovered && isButton && scopes.length === 0) focus.focus({ preventScroll: true });
  }, [isCovered, focus]);
}
