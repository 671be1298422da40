import { useState } from 'react';

import type { BagLine } from '@/catalog/model/types';
import { useFnAfterValueBecomesTruthy } from '@/hooks/useFnAfterValueBecomesTruthy';

/** Opens the bag's size pop-up for the line that is chosen, and forgets the line when the pop-up has closed. */
export function useEditSizeInCartEffect() {
  const [isEditSizePopUpVisible, setIsEditSizePopUpVisible] = useState(false);
  const [itemIdBeingEdited, setItemIdBeingEdited] = useState<BagLine['id']>();
  useFnAfterValueBecomesTruthy(itemIdBeingEdited, () => setIsEditSizePopUpVisible(true));
  useFnAfterValueBecomesTruthy(!isEditSizePopUpVisible, () => setItemIdBeingEdited(undefined));
  return { isEditSizePopUpVisible, setIsEditSizePopUpVisible, itemIdBeingEdited, setItemIdBeingEdited };
}
