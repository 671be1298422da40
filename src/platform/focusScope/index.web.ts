import { useEffect, useRef, useState } from 'react';
import type { ComponentRef } from 'react';
import type { View } from 'react-native';

import { afterNextPicture } from '../screenFrame/afterNextPicture';

const FOCUSABLE = 'a[href], button:enabled, input:enabled, select:enabled, textarea:enabled, [tabindex="0"]';

/** The newest one has the keyboard. */
const scopes: HTMLElement[] = [];

/** The elements of a scope, and of what follows it in the same place: that is rendered above it and stays in use. */
function findReachable(scope: HTMLElement): HTMLElement[] {
  const layers = [...(scope.parentElement?.children ?? [])];
  return layers
    .slice(layers.indexOf(scope))
    .flatMap(layer => [...layer.querySelectorAll<HTMLElement>(FOCUSABLE)])
    .filter(element => element.offsetParent && !element.closest('[inert]'));
}

/** Lets the Tab key go round within the newest scope. */
function keepWithinScope(event: KeyboardEvent) {
  const scope = scopes.at(-1);
  if (event.key !== 'Tab' || !scope) return;
  const reachable = findReachable(scope);
  const [first, last] = [reachable[0], reachable.at(-1)];
  const focused = document.activeElement as HTMLElement;
  const isAtEnd = event.shiftKey ? focused === first || focused === scope : focused === last;
  if (!isAtEnd && (scope.contains(focused) || reachable.includes(focused))) return;

  event.preventDefault();
  (event.shiftKey ? last : first)?.focus();
}

document.addEventListener('keydown', keepWithinScope);

/** While active, the focus stays within the view that gets the reference. Then it returns to where it was. */
export function useFocusScope(isActive: boolean) {
  const ref = useRef<ComponentRef<typeof View>>(null);
  // A field inside may take the focus before any effect runs.
  const [opener, setOpener] = useState<Element | null>(null);
  if (isActive !== !!opener) setOpener(isActive ? (document.activeElement ?? document.body) : null);

  useEffect(() => {
    const scope = ref.current as unknown as HTMLElement | null;
    if (!isActive || !scope) return undefined;

    scopes.push(scope);
    scope.tabIndex = -1;
    scope.style.outline = 'none';
    if (!scope.contains(document.activeElement)) {
      // Arrows turn a wheel at once.
      (scope.querySelector<HTMLElement>('[role="slider"]') ?? scope).focus({ preventScroll: true });
    }
    return () => {
      scopes.splice(scopes.indexOf(scope), 1);
      // Setting the focus lays the whole page out: what the tap leads to is drawn first.
      afterNextPicture(() => {
        const focused = document.activeElement;
        const isFree = !focused || focused === document.body || scope.contains(focused);
        if (isFree && opener instanceof HTMLElement) opener.focus({ preventScroll: true });
      });
    };
  }, [isActive, opener]);

  return ref;
}

/** Gives the focus back to what had it when a screen was covered, unless that opened a phone's keyboard. */
export function useFocusReturn(isCovered: boolean) {
  const [before, setBefore] = useState({ isCovered, focus: null as Element | null });
  // Before the covered screen is hidden, which takes the focus from it.
  if (isCovered !== before.isCovered) {
    setBefore({ isCovered, focus: isCovered ? document.activeElement : before.focus });
  }

  const { focus } = before;
  useEffect(() => {
    const isButton = focus instanceof HTMLElement && !focus.matches('input, textarea');
    if (!isCovered && isButton && scopes.length === 0) focus.focus({ preventScroll: true });
  }, [isCovered, focus]);
}
