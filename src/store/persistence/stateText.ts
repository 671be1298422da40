import type { RootState } from '../rootState';

/** The stored slices, with the version of the app that stored them. */
export type StoredState = Record<string, unknown> & { _persist?: { version: number } };

const encodeEntry = (name: string, slice: unknown) => `"${name}":${JSON.stringify(JSON.stringify(slice))}`;

/**
 * Turns the state into the text that is stored: a record that holds a text for every slice, as all versions of the app
 * have written it. Slices that stay the same are encoded once.
 */
export function createEncoder(names: (keyof RootState)[], version: number) {
  const entries = { _persist: encodeEntry('_persist', { version, rehydrated: true }) };
  let encoded: Partial<RootState> = {};

  return (state: RootState): string => {
    const changed = names.filter(name => state[name] !== encoded[name]);
    Object.assign(entries, Object.fromEntries(changed.map(name => [name, encodeEntry(name, state[name])])));
    encoded = state;
    return `{${Object.values(entries).join()}}`;
  };
}

/** Undefined for an incomplete text. */
export function decodeState(text: string): StoredState | undefined {
  try {
    const slices = Object.entries(JSON.parse(text) as Record<string, string>);
    return Object.fromEntries(slices.map(([name, slice]) => [name, JSON.parse(slice)]));
  } catch {
    return undefined;
  }
}
