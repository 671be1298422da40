import { dyUserTransform } from '@/analytics/personalisation/dyUser';
import type { BagState } from '@/bag/slice';
import { INITIAL_WISHLIST_STATE } from '@/bag/wishlist/slice';
import { renewKeys } from '@/browse/savedSearches/renewKeys';
import type { SavedSearchesState } from '@/browse/savedSearches/slice';
import type { ProductsState } from '@/catalog/products/slice';
import { INITIAL_OVC_CONFIG_STATE } from '@/ovcConfig/slice';
import type { OvcConfigState } from '@/ovcConfig/slice';
import { InitialUserDateTimeFlags, InitialUserOnboardingFlagsState } from '@/session/slices/flags';
import type { UserFlags } from '@/session/slices/flags';
import type { UserState } from '@/session/userState';
import type { RootState } from '@/store/rootState';

type FlatFlags = Record<string, unknown>;

/** Earlier versions kept all flags at one level; the ones that belong to a group go there. */
export function transformUserFlags({ flags }: UserState): UserFlags {
  if (flags.dateTime && flags.onboarding) return flags;

  const grouped: FlatFlags = {};
  for (const [name, value] of Object.entries(flags as FlatFlags)) {
    const onboarding = ((grouped.onboarding as FlatFlags) ??= { ...InitialUserOnboardingFlagsState });
    const dateTime = ((grouped.dateTime as FlatFlags) ??= { ...InitialUserDateTimeFlags });
    const group = [onboarding, dateTime].find(candidate => name in candidate) ?? grouped;
    group[name] = value;
  }
  return grouped as UserFlags;
}

export const transformUserWishlist = ({ wishlist }: UserState) =>
  wishlist
    ? { ...wishlist, loadingById: {}, errorsById: {}, error: null, isLoading: false }
    : INITIAL_WISHLIST_STATE;

/** A request that was running when the app ended runs no more. */
const endRequests = (address: UserState['address'] | undefined) =>
  address && {
    ...address,
    postingAddressStatus: 'idle',
    deletingAddressStatus: 'idle',
    fetchingAddressStatus: 'idle',
  };

export const userTransform = (user: UserState) => ({
  ...user,
  ovcProfile: { ...user.ovcProfile, error: '', isLoading: false },
  flags: transformUserFlags(user),
  wishlist: transformUserWishlist(user),
  address: endRequests(user.address),
  dyUser: dyUserTransform(user.dyUser),
});

export const savedSearchesTransform = (savedSearches: SavedSearchesState) => ({
  ...savedSearches,
  queries: renewKeys(savedSearches.queries),
  isEditing: false,
  isConfirmationBannerVisible: false,
});

/** Readers rely on an entry for every region, and the shop has opened in more of them since. */
export const ovcConfigTransform = ({ countries, states }: OvcConfigState): OvcConfigState => ({
  countries: { ...INITIAL_OVC_CONFIG_STATE.countries, ...countries },
  states: { ...INITIAL_OVC_CONFIG_STATE.states, ...states },
});

export const bagTransform = (bag: BagState) => ({ ...bag, loadingByProductId: {}, loadingStateByItemId: {} });

/** A size scale that is marked as being fetched would never be asked for again. */
const endFetches = (sizeScaleById: ProductsState['sizeScaleById'] = {}): ProductsState['sizeScaleById'] =>
  Object.fromEntries(
    Object.entries(sizeScaleById).map(([id, entry]) => [id, { ...entry, isLoading: false }]),
  );

export const productsTransform = (products: ProductsState) => ({
  ...products,
  errors: {},
  loadingById: {},
  sizeScaleById: endFetches(products.sizeScaleById),
});

const asItWas = (slice: unknown) => slice;

/** These begin anew with every run. */
type Unkept = 'appState' | 'error' | 'alert' | 'search';

/** By slice: how it comes back from the store. */
export const rehydration: Record<Exclude<keyof RootState, Unkept>, (slice: never) => unknown> = {
  user: userTransform,
  auth: asItWas,
  formCache: asItWas,
  unsettledPayments: asItWas,
  categories: asItWas,
  savedSearches: savedSearchesTransform,
  ovcConfig: ovcConfigTransform,
  bag: bagTransform,
  products: productsTransform,
};
