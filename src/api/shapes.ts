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
export type Shape<Value> = (value: unknown, place: string) => Value;
export type ValueOf<Of> = Of extends Shape<infer Value> ? Value : never;

/** Thrown for every entry that is missing: an `Error`, with its stack, would take most of the time of reading. */
class Misfit {
  /** `place` is what doesn't fit, such as "price.formattedPrice". */
  constructor(readonly place: string) {}
}

const ofType =
  <Value>(type: string): Shape<Value> =>
  (value, place) => {
    if (typeof value !== type) throw new Misfit(place);
    return value as Value;
  };

export const text = ofType<string>('string');
export const number = ofType<number>('number');
export const flag = ofType<boolean>('boolean');
export const anything: Shape<unknown> = value => value;

export const oneOf =
  <const Value>(...values: Value[]): Shape<Value> =>
  (value, place) => {
    if (!values.includes(value as Value)) throw new Misfit(place);
    return value as Value;
  };

/** Some resources write the same id as a number, others as a text. */
export const id: Shape<string | number> = (value, place) =>
  typeof value === 'number' ? value : text(value, place);

/** An id that is a key or a part of a path, however it is written. */
export const idAsText: Shape<string> = (value, place) => String(id(value, place));

/** The given value where the platform's own is missing or doesn't fit. */
export const orElse =
  <Value, Otherwise>(shape: Shape<Value>, otherwise: Otherwise): Shape<Value | Otherwise> =>
  (value, place) => {
    const read = readShape(shape, value, place);
    return 'value' in read ? read.value : otherwise;
  };

/** Undefined where the platform leaves it out, says null, or says something else than expected. */
export const maybe = <Value>(shape: Shape<Value>) => orElse(shape, undefined);

type Fields = Record<string, unknown>;

function readFields(value: unknown, place: string): Fields {
  if (typeof value !== 'object' || value === null || Array.isArray(value)) throw new Misfit(place);
  return value as Fields;
}

const within = (place: string, key: string) => (place ? `${place}.${key}` : key);

type Simplified<Of> = { [Key in keyof Of]: Of[Key] };
/** Entries that may be undefined may also be left out. */
type Values<Of> = Simplified<
  { [Key in keyof Of as undefined extends Of[Key] ? never : Key]: Of[Key] } & {
    [Key in keyof Of as undefined extends Of[Key] ? Key : never]?: Of[Key];
  }
>;

/** A record with these entries, and whatever else it holds. */
export const record =
  <Entries extends Record<string, Shape<unknown>>>(
    entries: Entries,
  ): Shape<Values<{ [Key in keyof Entries]: ValueOf<Entries[Key]> }>> =>
  (value, place) => {
    const fields = readFields(value, place);
    const read = { ...fields };
    for (const [key, shape] of Object.entries(entries)) {
      const entry = shape(fields[key], within(place, key));
      if (key in fields || entry !== undefined) read[key] = entry;
    }
    return read as never;
  };

/** Values of one shape under keys that only the platform knows. Those that don't fit are left out. */
export const recordOf =
  <Value>(shape: Shape<Value>): Shape<Record<string, Value>> =>
  (value, place) =>
    Object.fromEntries(
      Object.entries(readFields(value, place)).flatMap(([key, entry]) => {
        const read = readShape(shape, entry);
        return 'value' in read ? [[key, read.value]] : [];
      }),
    );

/** Entries that don't fit are left out: one broken product doesn't take the others along. */
export const list =
  <Value>(shape: Shape<Value>): Shape<Value[]> =>
  (value, place) => {
    if (!Array.isArray(value)) throw new Misfit(place);
    return value.flatMap(entry => {
      const read = readShape(shape, entry);
      return 'value' in read ? [read.value] : [];
    });
  };

/** For lists that an answer can do without. */
export const listOrEmpty = <Value>(shape: Shape<Value>): Shape<Value[]> => orElse(list(shape), []);

/** The value as the shape reads it, or the place that doesn't fit. */
export function readShape<Value>(
  shape: Shape<Value>,
  value: unknown,
  place = '',
): { value: Value } | { misfit: string } {
  try {
    return { value: shape(value, place) };
  } catch (error) {
    if (!(error instanceof Misfit)) throw error;
    return { misfit: error.place || 'the whole body' };
  }
}

/** For answers that have no shape yet. */
export const unread =
  <Value>(): Shape<Value> =>
  value =>
    value as Value;
