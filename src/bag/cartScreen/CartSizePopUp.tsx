import { useState } from 'react';

import { getValueOfBagItemAttribute } from '@/catalog/model/sizes';
import type { BagLine } from '@/catalog/model/types';
import { getMostApplicableVariantConsideringBag } from '@/catalog/offers/variantChoice';
import { useFetchProduct, useProduct } from '@/catalog/products/hooks';
import { SelectSizePopUp } from '@/catalog/sizePicker/SelectSizePopUp';
import { useFnAfterValueBecomesTruthy } from '@/hooks/valueChanges';

import { useAddToCartPress } from '../addToBag/useAddToCartPress';
import { useBagItems, useGetBagItemByItemId } from '../hooks';

type Props = {
  /** The line whose size is to be changed. */
  itemId?: BagLine['id'];
  isVisible: boolean;
  toggleVisibility: (isVisible: boolean) => void;
  /** The sizes can't be had: the pop-up is dismissed then. */
  onFailure: (line: BagLine) => void;
};

/** Lets the shopper change the size of a piece in the bag. It opens once there are sizes to choose from. */
export function CartSizePopUp({ itemId, isVisible, toggleVisibility, onFailure }: Props) {
  const line = useGetBagItemByItemId(itemId);
  // Keeps the line visible while the pop-up slides away.
  const [shownLine, setShownLine] = useState(line);
  if (line && line !== shownLine) setShownLine(line);

  const productId = shownLine?.productId;
  const { product, isLoading } = useProduct(productId);
  const bagItems = useBagItems();
  const changeSize = useAddToCartPress();
  const fetchProduct = useFetchProduct({ productId });

  const close = () => toggleVisibility(false);
  // Fetched at every opening, because sizes may have sold out meanwhile.
  useFnAfterValueBecomesTruthy(isVisible, fetchProduct);
  // Another device has taken the piece out, or bought it.
  useFnAfterValueBecomesTruthy(isVisible && !line, close);
  useFnAfterValueBecomesTruthy(!isLoading, () => {
    if (!isVisible || product || !shownLine) return;
    close();
    onFailure(shownLine);
  });
  if (!product || !shownLine) return null;

  const currentSizeId = getValueOfBagItemAttribute(shownLine, 'Size');
  const chooseSize = (sizeId: string) => {
    const selectedSize = product.sizes.find(size => size.sizeId === sizeId);
    if (!selectedSize || sizeId === currentSizeId) return;
    const { variant } = getMostApplicableVariantConsideringBag({
      productId: shownLine.productId,
      selection: selectedSize,
      bagItems,
    });
    if (!variant) return;
    changeSize({
      selectedSize,
      variant,
      status: 'editing size',
      product,
      bagItemBeingEdited: shownLine,
    }).catch(() => undefined);
  };
  return (
    <SelectSizePopUp
      isProductLoading={isLoading}
      isVisible={isVisible}
      onRequestClose={close}
      onSizePress={chooseSize}
      product={product}
      selectedSizeId={currentSizeId}
      useModal
    />
  );
}

/** Opens the bag's size pop-up for the line that is chosen, and forgets the line when the pop-up has closed. */
export function useEditSizeInCartEffect() {
  const [isEditSizePopUpVisible, setIsEditSizePopUpVisible] = useState(false);
  const [itemIdBeingEdited, setItemIdBeingEdited] = useState<BagLine['id']>();
  useFnAfterValueBecomesTruthy(itemIdBeingEdited, () => setIsEditSizePopUpVisible(true));
  useFnAfterValueBecomesTruthy(!isEditSizePopUpVisible, () => setItemIdBeingEdited(undefined));
  return { isEditSizePopUpVisible, setIsEditSizePopUpVisible, itemIdBeingEdited, setItemIdBeingEdited };
}
