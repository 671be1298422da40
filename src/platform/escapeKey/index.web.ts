/*
 * Shares one keyup listener among the registered Escape handlers.
 */
import type { EscapeHandler } from './types';

/** From the newest to the oldest. */
const handlers: EscapeHandler[] = [];

document.addEventListener('keyup', ({ key }) => {
  // The first handler to return true ends the round, so older ones miss that press.
  if (key === 'Escape') handlers.some(handler => handler());
});

export function onEscape(handler: EscapeHandler): () => void {
  handlers.unshift(handler);
  return () => void handlers.splice(handlers.indexOf(handler), 1);
}
