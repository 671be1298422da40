import { doChooseForBag } from '@/bag/slice';
import type { BagChoices } from '@/bag/slice';
import { getBagId } from '@/session/slices/profile';
import { getStore, getStoreState } from '@/store/getStore';

/** What the shopper has chosen for the present bag, for which each opening of a checkout creates a new order. */
export function getBagChoices(): BagChoices {
  const { bag, user } = getStoreState();
  const bagId = getBagId(user);
  return { ...bag.deliveries[bagId], promoCode: bag.promoCodes[bagId] };
}

/** Keeps choices for the bag that is the present one now: by the time of an answer, somebody else may have signed in. */
export function rememberBag() {
  const bagId = getBagId(getStoreState().user);
  return (choices: BagChoices): void => void getStore().dispatch(doChooseForBag({ bagId, choices }));
}

export const keepBagChoices = (choices: BagChoices): void => rememberBag()(choices);
