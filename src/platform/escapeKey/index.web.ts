import type { EscapeHandler } from './types';

/** The newest one is asked first. */
const handlers: EscapeHandler[] = [];

// Listens on the way down, to hear presses that are only announced on the document.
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
