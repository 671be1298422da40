/**
 * The position of the item that was typed: the one that reads exactly so, else the first that begins so. A character that
 * is typed again and again leads through the items that begin with it.
 */
export function findTyped(items: readonly { label: string }[], typed: string): number {
  const text = typed.toLowerCase();
  const names = items.map(({ label }) => label.toLowerCase());
  const found = names.includes(text) ? names.indexOf(text) : names.findIndex(name => name.startsWith(text));
  const character = text.charAt(0);
  if (found >= 0 || text !== character.repeat(text.length)) return found;
  const alike = names.flatMap((name, index) => (name.startsWith(character) ? index : []));
  return alike[(text.length - 1) % alike.length] ?? -1;
}
