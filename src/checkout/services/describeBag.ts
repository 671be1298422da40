import { doFetchBagDetails } from '@/bag/operations';
import { getBagItems, getIsAwaitingPieces, getIsBagKnown } from '@/bag/slice';
import { getValueOfBagItemAttribute } from '@/catalog/model/sizes';
import { setAlertProps } from '@/components/organisms/alert/slice';
import { cartTexts } from '@/localization/texts/cartTexts';
import { getStore, getStoreState } from '@/store/getStore';
import { withTimeLimit } from '@/utils/withTimeLimit';

/**
 * What is in the bag, as a text that shows whether it has changed since an order was made from it. "" as long as the bag
 * of a new shopper has not arrived, with all that they had as a guest.
 */
export function describeBag(state = getStoreState()): string {
  if (!getIsBagKnown(state) || getIsAwaitingPieces(state, 'bag')) return '';
  return JSON.stringify(
    getBagItems(state.bag).map(line => [
      line.productId,
      line.merchantId,
      getValueOfBagItemAttribute(line, 'Size'),
      line.quantity,
    ]),
  );
}

/** How long, in ms, a payment waits for the present bag. */
const LONGEST_READ = 5000;

/** Asks the platform whether the bag was changed, or bought, on another device. The open checkout then follows it. */
export async function hasBagChangedElsewhere(knownBag: string): Promise<boolean> {
  if (!knownBag) return false;
  await withTimeLimit(getStore().dispatch(doFetchBagDetails()), LONGEST_READ, () => undefined);
  return ![knownBag, ''].includes(describeBag());
}

/** For a shopper who gets a new order because of that. */
export const tellOfChangedBag = () => getStore().dispatch(setAlertProps(cartTexts.changedMeanwhile));
