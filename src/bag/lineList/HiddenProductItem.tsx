import { getProductNameAndNickname } from '@/catalog/model/identity';
import { isBagItem } from '@/catalog/model/types';
import { HiddenDelete } from '@/components/molecules/rows/HiddenDelete';
import { cartTexts } from '@/localization/texts/cartTexts';

import { useDeleteBagItem, useIsBagItemLoading, useIsBagLoading } from '../hooks';
import type { ListedLine } from './lines';

type Props = { product: ListedLine; onPress: () => void };

/** The delete button behind a row of the bag. */
export function HiddenProductItem({ product, onPress }: Props) {
  const line = isBagItem(product) ? product : undefined;
  const deleteBagItem = useDeleteBagItem();
  const isLineLoading = useIsBagItemLoading(line?.id);
  const isBagLoading = useIsBagLoading();

  const remove = () => {
    onPress();
    if (line) deleteBagItem(line).catch(() => undefined);
  };
  return (
    <HiddenDelete
      disabled={isLineLoading || isBagLoading}
      disableType={isLineLoading ? 'spin' : 'default'}
      item={product}
      name={getProductNameAndNickname(product).name}
      removeItem={remove}
      text={cartTexts.delete}
    />
  );
}
