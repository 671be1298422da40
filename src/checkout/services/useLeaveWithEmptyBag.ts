import { getBagCount, getIsBagKnown } from '@/bag/slice';
import { useFnAfterValueBecomesTruthy } from '@/hooks/valueChanges';
import { useResetToScreen } from '@/navigation/resets';
import { useStoreSelector } from '@/store/hooks';

/** What was bought in another window must not be bought again: the bag shows in place of the checkout. */
export function useLeaveWithEmptyBag(isBusy: boolean): void {
  const resetToScreen = useResetToScreen();
  const isBagEmpty = useStoreSelector(({ bag }) => getIsBagKnown(bag) && getBagCount(bag) === 0);
  useFnAfterValueBecomesTruthy(isBagEmpty && !isBusy, () => resetToScreen('CartScreen'));
}
