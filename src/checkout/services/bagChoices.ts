import { getBagId } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';

type BagChoices = {
  /** The code that the shopper has applied last. */
  promoCode?: string;
  /** The entry of the address book to which the parcel goes. */
  addressId?: string;
};

let kept: BagChoices & { bagId?: string } = {};

const getPresentBagId = () => getBagId(getStoreState().user);

/**
 * What the shopper has chosen for the bag. Each opening of a checkout creates a new order, which gets it again. Kept in
 * memory only, until the bag is bought.
 */
export const getBagChoices = (): BagChoices => (kept.bagId === getPresentBagId() ? kept : {});

export function keepBagChoices(choices: BagChoices): void {
  kept = { ...getBagChoices(), ...choices, bagId: getPresentBagId() };
}

export function forgetBagChoices(): void {
  kept = {};
}
