/**
 * Calls `listen` after each field, until the returned function is called: a browser that reloads or closes the page leaves
 * no time to store what was typed.
 */
export function onFieldLeft(listen: () => void) {
  document.addEventListener('focusout', listen);
  return () => document.removeEventListener('focusout', listen);
}
