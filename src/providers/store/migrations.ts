import type { BagState } from '@/bag/slice';
import type { ProductsState } from '@/catalog/products/slice';
import { INITIAL_AUTH_STATE } from '@/session/slices/auth';
import { InitialUserSettingsState } from '@/session/slices/settings';
import type { UserSettings } from '@/session/slices/settings';
import type { StoredState } from '@/store/persistence/stateText';
import type { RootState } from '@/store/rootState';

/** State of an earlier version, in which newer fields can be missing. */
type Stored = RootState & { locale?: unknown; formCache: { checkout?: unknown } };
type StoredSettings = UserSettings & { sizeGuide?: object };
type StoredBag = BagState & { loadingById?: BagState['loadingByProductId'] };

const addPdpViewTimes = (meta: ProductsState['meta']) =>
  Object.fromEntries(
    Object.entries(meta).map(([id, entry]) => [id, { ...entry, pdpViewTimes: entry.pdpViewTimes ?? [] }]),
  );

/**
 * Each migration converts the whole stored state to the version of its number. Add new ones at the end and don't change
 * old ones. A new field needs no migration, because it gets its initial value.
 */
export const migrations = {
  2: (state: Stored) => {
    const { sizeGuide } = InitialUserSettingsState as StoredSettings;
    const settings = { ...state.user.settings, sizeGuide: { ...sizeGuide } };
    return { ...state, user: { ...state.user, settings } };
  },
  3: ({ locale: _locale, ...state }: Stored) => state,
  4: (state: Stored) => ({ ...state, auth: { ...INITIAL_AUTH_STATE, ...state.auth } }),
  5: (state: Stored) => ({
    ...state,
    products: { ...state.products, meta: addPdpViewTimes(state.products.meta) },
  }),
  6: (state: Stored) => {
    const bag: StoredBag = state.bag;
    return {
      ...state,
      bag: {
        ...bag,
        loadingByProductId: bag.loadingByProductId ?? bag.loadingById ?? {},
        loadingStateByItemId: bag.loadingStateByItemId ?? {},
      },
    };
  },
  // `checkout` held what was typed last, by whomever. It belongs to the member who is signed in.
  7: (state: Stored) => {
    const checkout = state.formCache?.checkout;
    const memberId = state.user?.ovcProfile?.registered?.id;
    const formCache = memberId ? { byMember: { [memberId]: checkout } } : { byGuests: checkout };
    return { ...state, formCache };
  },
};

export const STATE_VERSION = Math.max(...Object.keys(migrations).map(Number));

/** Brings a stored state to the given version. One of that version or a later one stays as it is. */
export function mainMigrate(state: StoredState, version: number): StoredState {
  const storedVersion = state._persist?.version ?? 0;
  return Object.entries(migrations)
    .filter(([number]) => Number(number) > storedVersion && Number(number) <= version)
    .reduce((migrated, [, migrate]) => migrate(migrated as never), state);
}
