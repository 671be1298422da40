import { createRandomId } from '@/platform/randomId';
import { withoutSecrets } from '@/utils/secrets';

import type { PlainStore, Properties, TrackedUser } from './types';

const KEY = 'platformAnalytics.user';

/** Keeps the user of the tracked events. Only the two ids are stored, not the personal data. */
export function createUserIdentity() {
  let store: PlainStore | undefined;
  let localId: string | undefined;
  let user: { id?: number; traits?: Properties } = {};
  let isLoaded: Promise<void> | undefined;

  const getLocalId = () => (localId ??= createRandomId());

  /** If writing fails, the next run gets a new `localId`. */
  const keep = () =>
    void store?.write(KEY, JSON.stringify({ localId: getLocalId(), userId: user.id })).catch(() => undefined);

  async function load(given: PlainStore) {
    const stored = await given.read(KEY).catch(() => null);
    localId = readLocalId(stored) ?? localId;
    store = given;
    keep();
  }

  return {
    setStore: (given: PlainStore) => void (isLoaded ??= load(given)),
    whenLoaded: async () => isLoaded,
    get: (): TrackedUser => ({ ...user, localId: getLocalId() }),
    set(id?: number, traits?: object) {
      // Right after an account was created its record can still hold the password.
      user = { id, traits: traits && (withoutSecrets(traits) as Properties) };
      keep();
    },
  };
}

function readLocalId(stored: string | null): string | undefined {
  try {
    return JSON.parse(stored ?? '{}').localId;
  } catch {
    return undefined;
  }
}
