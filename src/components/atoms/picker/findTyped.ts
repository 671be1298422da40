type Item = { label: string; /** Also found by it: a state's code, a month's number. */ key: string };

/** Without what doesn't count: "N.Y." is "ny", and "4/", the beginning of a date, is "4". */
export const simplify = (text: string) => text.toLowerCase().replace(/[ ./-]/g, '');

/**
 * The position of the item that was typed: the one that reads exactly so, by its label or its key, else the first that
 * begins so. A character that is typed again and again leads through the items that begin with it. After two characters
 * that fit, typing errors are passed over. The text is simplified.
 */
export function findTyped(items: readonly Item[], text: string): number {
  const names = items.map(({ label }) => simplify(label));
  const keys = items.map(({ key }) => simplify(key));
  const exact = [names.indexOf(text), keys.indexOf(text.replace(/^0/, ''))];
  const found = [...exact, names.findIndex(name => name.startsWith(text))].find(index => index >= 0);
  if (found !== undefined) return found;
  const character = text.charAt(0);
  const isRepeated = text === character.repeat(text.length);
  if (!isRepeated) return text.length > 2 ? findTyped(items, text.slice(0, -1)) : -1;
  const alike = names.flatMap((name, index) => (name.startsWith(character) ? index : []));
  return alike[(text.length - 1) % alike.length] ?? -1;
}
