import type { EscapeHandler } from './types';

/** The newest one is asked first. */
const handlers: EscapeHandler[] = [];

/** Modal windows take the key on the document, and keep what they have used from getting here. */
window.addEventListener('keyup', ({ key }) => {
  if (key === 'Escape') handlers.some(handler => handler());
});

export function onEscape(handler: EscapeHandler): () => void {
  handlers.unshift(handler);
  return () => void handlers.splice(handlers.indexOf(handler), 1);
}
