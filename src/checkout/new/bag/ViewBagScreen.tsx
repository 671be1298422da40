/*
 * Lists the products of the bag and puts their number into the title of the screen.
 */
import { useLayoutEffect } from 'react';

import { useBagCount, useBagItems } from '@/bag/hooks';
import { EditableProductList } from '@/bag/lineList/EditableProductList';
import { MKContainer } from '@/components/atoms/MKContainer';
import { PAGE_LIST_PROPS } from '@/components/molecules/lists/MKScrollView';
import { useNewCheckoutNavigation } from '@/navigation/screenNavigation';

import { texts } from '../texts';

/** The products that are being ordered, read-only. */
export function ViewBagScreen() {
  const navigation = useNewCheckoutNavigation();
  const title = texts.bag + texts.numberOfItems(useBagCount());
  // A layout effect sets the title before the frame is painted, and again when a changed count
  // gives another text.
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);
  return (
    <MKContainer>
      <EditableProductList flatListProps={PAGE_LIST_PROPS} products={useBagItems()} />
    </MKContainer>
  );
}
