import { useEffect, useState } from 'react';

import { isAtDesk } from '@/platform/typeAhead/desk';

/** In ms. Whoever pauses longer looks up. */
const LONGEST_PAUSE = 1000;

/** When the last text was typed that no press has followed. */
let typedAt = -Infinity;
const isTyping = () => performance.now() - typedAt < LONGEST_PAUSE;

const noteText = () => {
  if (isAtDesk()) typedAt = performance.now();
};
const notePress = () => void (typedAt = -Infinity);

document.addEventListener('input', noteText, true);
document.addEventListener('click', notePress, true);
document.addEventListener('keydown', ({ key }) => key === 'Enter' && notePress(), true);

/**
 * Becomes true as soon as a window may open. One that somebody has asked for does so at once. One that comes up by itself
 * would take the next keys from whoever is typing, and waits for a pause.
 */
export function useAfterTyping(isWanted: boolean): boolean {
  const [isOpen, setIsOpen] = useState(false);
  const mayOpen = isWanted && (isOpen || !isTyping());
  if (mayOpen !== isOpen) setIsOpen(mayOpen);

  const isWaiting = isWanted && !mayOpen;
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setInterval(() => setIsOpen(!isTyping()), 100);
    return () => clearInterval(timer);
  }, [isWaiting]);
  return mayOpen;
}
