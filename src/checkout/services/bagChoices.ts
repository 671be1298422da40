import { getBagId, getIsRegisteredUser } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';

type BagChoices = {
  /** The code that the shopper has applied last. */
  promoCode?: string;
  /** The entry of the address book to which the parcel goes. */
  addressId?: string;
};

let kept: BagChoices & { bagId?: string; isGuest?: boolean } = {};

const getPresentBagId = () => getBagId(getStoreState().user);

/**
 * What the shopper has chosen for the bag. Each opening of a checkout creates a new order, which gets it again. Kept in
 * memory only, until the bag is bought.
 */
export function getBagChoices(): BagChoices {
  const isMember = getIsRegisteredUser(getStoreState().user);
  // At a login the guest's bag goes into the account, and its code with it.
  if (kept.isGuest && isMember) kept = { promoCode: kept.promoCode, bagId: getPresentBagId() };
  return kept.bagId === getPresentBagId() ? kept : {};
}

export function keepBagChoices(choices: BagChoices): void {
  const isGuest = !getIsRegisteredUser(getStoreState().user);
  kept = { ...getBagChoices(), ...choices, bagId: getPresentBagId(), isGuest };
}

export function forgetBagChoices(): void {
  kept = {};
}
