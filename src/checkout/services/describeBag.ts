import { getBagItems, getIsBagKnown } from '@/bag/slice';
import { getValueOfBagItemAttribute } from '@/catalog/model/sizes';
import { getStoreState } from '@/store/getStore';

/**
 * What is in the bag, as a text that shows whether it has changed since an order was made from it. "" as long as the bag
 * of a new shopper has not arrived.
 */
export function describeBag(state = getStoreState()): string {
  if (!getIsBagKnown(state)) return '';
  return JSON.stringify(
    getBagItems(state.bag).map(line => [
      line.productId,
      line.merchantId,
      getValueOfBagItemAttribute(line, 'Size'),
      line.quantity,
    ]),
  );
}
