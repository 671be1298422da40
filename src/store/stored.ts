import { flag, number, oneOf, orElse, record, text } from '@/api/shapes';
import type { Shape } from '@/api/shapes';
import { typedKeys } from '@/utils/records';

/** For members that are not restored, such as loading flags. */
export const transient: Shape<never> = oneOf();

/** Values that need no shape, because their type follows from the initial value. */
type IsPlain<Value> = [Value] extends [boolean | number]
  ? true
  : [Value, string] extends [string, Value]
    ? true
    : false;

type Shapes<State> = {
  [Key in keyof State as IsPlain<State[Key]> extends true ? never : Key]-?: Shape<State[Key]>;
} & { [Key in keyof State]?: Shape<State[Key]> };

const PLAIN_SHAPES: Partial<Record<string, Shape<unknown>>> = { boolean: flag, number, string: text };

const comparisons = new WeakMap<Shape<unknown>, (a: unknown, b: unknown) => boolean>();

/** Whether two values are the same, apart from what this shape doesn't restore. */
export const areKeptAlike = (shape: Shape<unknown>, a: unknown, b: unknown): boolean =>
  a === b || shape === transient || !!comparisons.get(shape)?.(a, b);

/**
 * How a slice, or a part of one, comes back from the device: what was kept, laid over the initial state. A member that is
 * new in this version, or that doesn't fit, has its initial value.
 *
 *     export const notesTransform = stored(INITIAL_NOTES, { byId: recordOf(noteShape), isLoading: transient });
 *
 * Plain flags, numbers and texts need no shape.
 */
export function stored<State extends object>(initial: State, shapes: Shapes<State>): Shape<State> {
  const members = typedKeys({ ...initial, ...shapes } as State).map(key => {
    const shape: Shape<unknown> = shapes[key] ?? PLAIN_SHAPES[typeof initial[key]] ?? transient;
    return { key, shape, restore: orElse(shape, initial[key]) };
  });
  const whole: Shape<State> = value => {
    const kept: Partial<State> = record({})(value);
    return Object.fromEntries(members.map(({ key, restore }) => [key, restore(kept[key])])) as State;
  };
  comparisons.set(whole, (a, b) => {
    const [own, other] = [a, b] as Partial<State>[];
    return !!own && !!other && members.every(({ key, shape }) => areKeptAlike(shape, own[key], other[key]));
  });
  return whole;
}
