import { getBagItems } from '@/bag/slice';
import { getValueOfBagItemAttribute } from '@/catalog/model/sizes';
import { getStoreState } from '@/store/getStore';

/** What is in the bag, as a text that shows whether it has changed since an order was made from it. */
export const describeBag = () =>
  JSON.stringify(
    getBagItems(getStoreState().bag).map(line => [
      line.productId,
      line.merchantId,
      getValueOfBagItemAttribute(line, 'Size'),
      line.quantity,
    ]),
  );
