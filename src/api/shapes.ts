/**
 * What the platform answers is read through a shape, and the answer's type is that of its shape. A shape asks for
 * what the app can't do without and lets everything else pass: the platform adds to its answers, and a shop that
 * closes over a missing colour is no use.
 *
 *     const bagShape = record({ id: text, items: list(bagLineShape), note: maybe(text) });
 *     type BagData = ValueOf<typeof bagShape>;
 *
 * Stored state is read in the same way.
 */
export type Shape<Value> = (value: unknown) => Value;
export type ValueOf<Of> = Of extends Shape<infer Value> ? Value : never;

/** Thrown for every entry that is missing: an `Error`, with its stack, would take most of the time of reading. */
class Misfit {
  /** What doesn't fit, such as "price.formattedPrice". Each record on the way out adds its own key. */
  place = '';
}

const ofType =
  <Value>(type: string): Shape<Value> =>
  value => {
    if (typeof value !== type) throw new Misfit();
    return value as Value;
  };

export const text = ofType<string>('string');
export const number = ofType<number>('number');
export const flag = ofType<boolean>('boolean');
export const anything: Shape<unknown> = value => value;

export const oneOf =
  <const Value>(...values: Value[]): Shape<Value> =>
  value => {
    if (!values.includes(value as Value)) throw new Misfit();
    return value as Value;
  };

/** Some resources write the same id as a number, others as a text. */
export const id: Shape<string | number> = value => (typeof value === 'number' ? value : text(value));

/** An id that is a key or a part of a path, however it is written. */
export const idAsText: Shape<string> = value => String(id(value));

/** The given value where the platform's own is missing or doesn't fit. */
export const orElse =
  <Value, Otherwise>(shape: Shape<Value>, otherwise: Otherwise): Shape<Value | Otherwise> =>
  value => {
    const read = readShape(shape, value);
    return 'value' in read ? read.value : otherwise;
  };

/** Undefined where the platform leaves it out, says null, or says something else than expected. */
export const maybe = <Value>(shape: Shape<Value>) => orElse(shape, undefined);

type Fields = Record<string, unknown>;

function readFields(value: unknown): Fields {
  if (typeof value !== 'object' || value === null || Array.isArray(value)) throw new Misfit();
  return value as Fields;
}

type Simplified<Of> = { [Key in keyof Of]: Of[Key] };
/** Entries that may be undefined may also be left out. */
type Values<Of> = Simplified<
  { [Key in keyof Of as undefined extends Of[Key] ? never : Key]: Of[Key] } & {
    [Key in keyof Of as undefined extends Of[Key] ? Key : never]?: Of[Key];
  }
>;

/** A record with these entries, and whatever else it holds. */
export function record<Entries extends Record<string, Shape<unknown>>>(
  entries: Entries,
): Shape<Values<{ [Key in keyof Entries]: ValueOf<Entries[Key]> }>> {
  const shapes = Object.entries(entries);
  return value => {
    const fields = readFields(value);
    // Most records fit as they are. Thousands are read at every start, so only the others are copied.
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

/** Values of one shape under keys that only the platform knows. Those that don't fit are left out. */
export const recordOf =
  <Value>(shape: Shape<Value>): Shape<Record<string, Value>> =>
  value =>
    Object.fromEntries(
      Object.entries(readFields(value)).flatMap(([key, entry]) => {
        const read = readShape(shape, entry);
        return 'value' in read ? [[key, read.value]] : [];
      }),
    );

/** Entries that don't fit are left out: one broken product doesn't take the others along. */
export const list =
  <Value>(shape: Shape<Value>): Shape<Value[]> =>
  value => {
    if (!Array.isArray(value)) throw new Misfit();
    return value.flatMap(entry => {
      const read = readShape(shape, entry);
      return 'value' in read ? [read.value] : [];
    });
  };

/** For lists that an answer can do without. */
export const listOrEmpty = <Value>(shape: Shape<Value>): Shape<Value[]> => orElse(list(shape), []);

/** The value as the shape reads it, or the place that doesn't fit. */
export function readShape<Value>(shape: Shape<Value>, value: unknown): { value: Value } | { misfit: string } {
  try {
    return { value: shape(value) };
  } catch (error) {
    if (!(error instanceof Misfit)) throw error;
    return { misfit: error.place || 'the whole body' };
  }
}
