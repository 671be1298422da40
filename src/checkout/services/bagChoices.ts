import { flag, maybe, record, text } from '@/api/shapes';
import { getBagId, getIsRegisteredUser } from '@/session/slices/profile';
import { getStore, getStoreState } from '@/store/getStore';
import { createAction, createReducer, on } from '@/store/slice';

type BagChoices = {
  /** The code that the shopper has applied last. */
  promoCode?: string;
  /** The entry of the address book to which the parcel goes. */
  addressId?: string;
};

type KeptChoices = BagChoices & { bagId?: string; isGuest?: boolean };

declare module '@/store/rootState' {
  interface RootState {
    bagChoices: KeptChoices;
  }
}

export const bagChoicesTransform = record({
  promoCode: maybe(text),
  addressId: maybe(text),
  bagId: maybe(text),
  isGuest: maybe(flag),
});

const doKeepChoices = createAction<KeptChoices>('BAG_CHOICES/KEEP');

export const bagChoicesReducer = createReducer<KeptChoices>({}, [on(doKeepChoices, (_, choices) => choices)]);

const keep = (choices: KeptChoices) => void getStore().dispatch(doKeepChoices(choices));
const getPresentBagId = () => getBagId(getStoreState().user);

/**
 * What the shopper has chosen for the bag. Each opening of a checkout creates a new order, which gets it again, also when
 * the app was closed on a payment provider's page. Kept until the bag is bought.
 */
export function getBagChoices(): BagChoices {
  const { bagChoices, user } = getStoreState();
  // At a login the guest's bag goes into the account, and its code with it.
  if (bagChoices.isGuest && getIsRegisteredUser(user))
    keep({ promoCode: bagChoices.promoCode, bagId: getPresentBagId() });
  const kept = getStoreState().bagChoices;
  return kept.bagId === getPresentBagId() ? kept : {};
}

export function keepBagChoices(choices: BagChoices): void {
  const isGuest = !getIsRegisteredUser(getStoreState().user);
  keep({ ...getBagChoices(), ...choices, bagId: getPresentBagId(), isGuest });
}

export const forgetBagChoices = () => keep({});
