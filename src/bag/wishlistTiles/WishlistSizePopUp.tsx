import { hasNotifyMeLabel } from '@/catalog/model/labels';
import { getSizeIdFromWishlistItem } from '@/catalog/model/sizes';
import type { WishlistLine } from '@/catalog/model/types';
import { useProductLabel } from '@/catalog/products/hooks';
import { SelectSizePopUp } from '@/catalog/sizePicker/SelectSizePopUp';

import { usePatchWishlistItem } from '../wishlist/hooks';

type Props = {
  /** With the sizes of its product. */
  selectedProductWithSizes: WishlistLine;
  isVisible: boolean;
  toggleVisibility: (isVisible: boolean) => void;
};

/** Lets the shopper choose the size of a favourite. */
export function WishlistSizePopUp({ selectedProductWithSizes: item, isVisible, toggleVisibility }: Props) {
  const patchWishlistItem = usePatchWishlistItem();
  const label = useProductLabel(item);

  const chooseSize = (sizeId: string) => {
    if (sizeId === getSizeIdFromWishlistItem(item)) return;
    patchWishlistItem({ quantity: 1, size: Number(sizeId), productId: item.productId, itemId: item.id });
  };
  return (
    <SelectSizePopUp
      hasNotifyMeLabel={hasNotifyMeLabel(label)}
      isVisible={isVisible}
      onRequestClose={() => toggleVisibility(false)}
      onSizePress={chooseSize}
      product={item}
      useModal
    />
  );
}
