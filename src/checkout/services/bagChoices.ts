import { doChooseForBag } from '@/bag/slice';
import type { BagChoices } from '@/bag/slice';
import { getBagId } from '@/session/slices/profile';
import { getStore, getStoreState } from '@/store/getStore';

/** What the shopper has chosen for the present bag, for which each opening of a checkout creates a new order. */
export function getBagChoices(): BagChoices {
  const { bag, user } = getStoreState();
  return bag.choices[getBagId(user)] ?? {};
}

export const keepBagChoices = (choices: BagChoices): void =>
  void getStore().dispatch(doChooseForBag({ bagId: getBagId(getStoreState().user), choices }));
