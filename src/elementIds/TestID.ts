type Rule = (argument: never) => string;
type Description = { prefix: string } & Record<string, string | Rule>;

/** Stable identifiers of one screen's elements, for tests from outside: texts, or rules that make them. */
export type TestIDTable<Entries> = Readonly<Omit<Entries, 'prefix'>>;

/** Puts the prefix of its screen before every entry. */
export function TestID<const Entries extends Description>({ prefix, ...entries }: Entries) {
  const withPrefix = (tail: string) => `${prefix}-${tail}`;
  const table = Object.entries(entries).map(([name, entry]) => [
    name,
    typeof entry === 'function' ? (argument: never) => withPrefix(entry(argument)) : withPrefix(entry),
  ]);
  return Object.fromEntries(table) as TestIDTable<{
    [Name in keyof Entries]: Entries[Name] extends string ? string : Entries[Name];
  }>;
}
