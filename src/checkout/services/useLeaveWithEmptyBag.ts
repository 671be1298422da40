import { getBagCount, getIsBagKnown } from '@/bag/slice';
import { useFnAfterValueBecomesTruthy } from '@/hooks/valueChanges';
import { useResetToScreen } from '@/navigation/resets';
import { useStoreSelector } from '@/store/hooks';

/** Leads to the bag when it becomes empty, because its products were bought in another browser tab. */
export function useLeaveWithEmptyBag(isBusy: boolean): void {
  const resetToScreen = useResetToScreen();
  const isBagEmpty = useStoreSelector(({ bag }) => getIsBagKnown(bag) && getBagCount(bag) === 0);
  useFnAfterValueBecomesTruthy(isBagEmpty && !isBusy, () => resetToScreen('CartScreen'));
}
