import { createRandomId } from '@/platform/randomId';
import { withoutSecrets } from '@/utils/secrets';

import type { PlainStore, Properties, TrackedUser } from './types';

const KEY = 'platformAnalytics.user';

/** Whom the events speak of. The store keeps the two ids alone: the profile is personal. */
export function createUserIdentity() {
  let store: PlainStore | undefined;
  let localId: string | undefined;
  let user: { id?: number; traits?: Properties } = {};
  let isLoaded: Promise<void> | undefined;

  const getLocalId = () => (localId ??= createRandomId());

  /** A store that can't be written costs the next run its `localId`, and this one nothing. */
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
