/**
 * A shape validates an answer of the platform and gives it its type. It requires only what the app can't work without,
 * and ignores everything else, so that an additional or missing detail doesn't break a screen.
 *
 *     const bagShape = record({ id: text, items: list(bagLineShape), note: maybe(text) });
 *     type BagData = ValueOf<typeof bagShape>;
 *
 * Stored state is validated in the same way.
 */
export type Shape<Value> = (value: unknown) => Value;
export type ValueOf<Of> = Of extends Shape<infer Value> ? Value : never;

/** Thrown for every missing entry. Not an `Error`, whose stack trace would take most of the time that reading takes. */
class Misfit {
  /** The path of the wrong entry, such as "price.formattedPrice". Each enclosing record adds its own key. */
  place = '';
}

function demand(fits: boolean): asserts fits {
  if (!fits) throw new Misfit();
}

/** Some resources write an id or an amount as a number, others as a text. Each is read as the type that the app uses. */
export const text: Shape<string> = value => {
  if (typeof value === 'number') return String(value);
  demand(typeof value === 'string');
  return value;
};

export const number: Shape<number> = value => {
  const read = typeof value === 'string' && value.trim() ? Number(value) : value;
  demand(typeof read === 'number' && Number.isFinite(read));
  return read;
};

export const flag: Shape<boolean> = value => {
  demand(typeof value === 'boolean');
  return value;
};

export const anything: Shape<unknown> = value => value;

export const oneOf =
  <const Value>(...values: Value[]): Shape<Value> =>
  value => {
    demand(values.includes(value as Value));
    return value as Value;
  };

/** A number or a text that stays as it came, such as what is sent back to the platform. */
export const id: Shape<string | number> = value => (typeof value === 'number' ? value : text(value));

/** Replaces a missing or invalid value by the given one. */
export const orElse =
  <Value, Otherwise>(shape: Shape<Value>, otherwise: Otherwise): Shape<Value | Otherwise> =>
  value => {
    const read = readShape(shape, value);
    return 'value' in read ? read.value : otherwise;
  };

/** Undefined if the value is missing, null or invalid. */
export const maybe = <Value>(shape: Shape<Value>): Shape<Value | undefined> => {
  const read = orElse(shape, undefined);
  return value => (value === undefined ? undefined : read(value));
};

type Fields = Record<string, unknown>;

function readFields(value: unknown): Fields {
  demand(typeof value === 'object' && value !== null && !Array.isArray(value));
  return value as Fields;
}

type Simplified<Of> = { [Key in keyof Of]: Of[Key] };
/** Entries that may be undefined may also be left out. */
type Values<Of> = Simplified<
  { [Key in keyof Of as undefined extends Of[Key] ? never : Key]: Of[Key] } & {
    [Key in keyof Of as undefined extends Of[Key] ? Key : never]?: Of[Key];
  }
>;

/** A record with these entries. Others are kept as they are. */
export function record<Entries extends Record<string, Shape<unknown>>>(
  entries: Entries,
): Shape<Values<{ [Key in keyof Entries]: ValueOf<Entries[Key]> }>> {
  const shapes = Object.entries(entries);
  return value => {
    const fields = readFields(value);
    // Copied only if an entry has changed, because thousands of records are read at every start.
    let read = fields;
    for (const [key, shape] of shapes) {
      const entry = readEntry(shape, fields, key);
      if (entry === fields[key]) continue;
      if (read === fields) read = { ...fields };
      read[key] = entry;
    }
    return read as never;
  };
}

function readEntry(shape: Shape<unknown>, fields: Fields, key: string) {
  try {
    return shape(fields[key]);
  } catch (error) {
    if (error instanceof Misfit) error.place = error.place ? `${key}.${error.place}` : key;
    throw error;
  }
}

/** A record with arbitrary keys and values of one shape. Invalid values are left out. */
export const recordOf =
  <Value>(shape: Shape<Value>): Shape<Record<string, Value>> =>
  value =>
    Object.fromEntries(
      Object.entries(readFields(value)).flatMap(([key, entry]) => {
        const read = readShape(shape, entry);
        return 'value' in read ? [[key, read.value]] : [];
      }),
    );

/**
 * A list without entries may be null or missing. Invalid entries are left out, so that one broken product doesn't hide the
 * others.
 */
export const list =
  <Value>(shape: Shape<Value>): Shape<Value[]> =>
  value => {
    if (value === null || value === undefined) return [];
    demand(Array.isArray(value));
    return value.flatMap(entry => {
      const read = readShape(shape, entry);
      return 'value' in read ? [read.value] : [];
    });
  };

/** Returns the parsed value, or the path of the entry that is invalid. */
export function readShape<Value>(shape: Shape<Value>, value: unknown): { value: Value } | { misfit: string } {
  try {
    return { value: shape(value) };
  } catch (error) {
    if (!(error instanceof Misfit)) throw error;
    return { misfit: error.place || 'the whole body' };
  }
}
