type Item = { label: string; /** Also found by it: a state's code, a month's number. */ key: string };

/**
 * The position of the item that was typed: the one that reads exactly so, by its label or its key, else the first that
 * begins so. A character that is typed again and again leads through the items that begin with it.
 */
export function findTyped(items: readonly Item[], typed: string): number {
  const text = typed.toLowerCase();
  const names = items.map(({ label }) => label.toLowerCase());
  const keys = items.map(({ key }) => key.toLowerCase());
  const exact = [names.indexOf(text), keys.indexOf(text), keys.indexOf(text.replace(/^0/, ''))];
  const found = [...exact, names.findIndex(name => name.startsWith(text))].find(index => index >= 0) ?? -1;
  const character = text.charAt(0);
  if (found >= 0 || text !== character.repeat(text.length)) return found;
  const alike = names.flatMap((name, index) => (name.startsWith(character) ? index : []));
  return alike[(text.length - 1) % alike.length] ?? -1;
}
