import type { RootState } from '../rootState';

/** The slices as an earlier run has left them, beside the version under which it did. */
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

/** Returns nothing for a text that isn't whole. */
export function decodeState(text: string): StoredState | undefined {
  try {
    const slices = Object.entries(JSON.parse(text) as Record<string, string>);
    return Object.fromEntries(slices.map(([name, slice]) => [name, JSON.parse(slice)]));
  } catch {
    return undefined;
  }
}
