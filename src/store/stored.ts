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
    return [key, orElse(shape, initial[key])] as const;
  });
  return value => {
    const kept: Partial<State> = record({})(value);
    return Object.fromEntries(members.map(([key, shape]) => [key, shape(kept[key])])) as State;
  };
}
