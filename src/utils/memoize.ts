/**
 * Keeps the results of a function for the whole run, by the values of the named properties: the same values
 * give the identical result. For plain values with few combinations, such as those that make up a style.
 */
export function memoizeByProps<Props extends object, Result>(
  names: readonly (keyof Props)[],
  make: (props: Props) => Result,
): (props: Props) => Result {
  const results = new Map<string, Result>();
  return props => {
    let key = '';
    for (const name of names) key += `${props[name] ?? ''}|`;
    const known = results.get(key);
    if (known !== undefined) return known;
    const made = make(props);
    results.set(key, made);
    return made;
  };
}

/** Keeps the results of a function of one value for the whole run. */
export function memoize<Value, Result>(make: (value: Value) => Result): (value: Value) => Result {
  const results = new Map<Value, Result>();
  return value => {
    if (!results.has(value)) results.set(value, make(value));
    return results.get(value) as Result;
  };
}
