import type { EscapeHandler } from './types';

/** From the newest to the oldest. */
const handlers: EscapeHandler[] = [];

// In the capture phase, which also sees key events that are dispatched on the document itself.
window.addEventListener(
  'keyup',
  ({ key, isComposing }) => {
    if (key === 'Escape' && !isComposing) handlers.some(handler => handler());
  },
  true,
);

export function onEscape(handler: EscapeHandler): () => void {
  handlers.unshift(handler);
  return () => void handlers.splice(handlers.indexOf(handler), 1);
}
