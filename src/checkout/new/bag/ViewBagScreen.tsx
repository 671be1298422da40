import { useLayoutEffect } from 'react';
import { FlatList } from 'react-native';

import { useBagItems } from '@/bag/hooks';
import { EditableProductRow } from '@/bag/lineList/EditableProductRow';
import { Divider } from '@/components/atoms/Divider';
import { MKContainer } from '@/components/atoms/MKContainer';
import { PAGE_LIST_PROPS } from '@/components/molecules/lists/MKScrollView';
import { useNewCheckoutNavigation } from '@/navigation/screenNavigation';

import { texts } from '../texts';

/** The products that are being ordered, read-only. */
export function ViewBagScreen() {
  const navigation = useNewCheckoutNavigation();
  const lines = useBagItems();
  const title = texts.bag + texts.numberOfItems(lines.length);
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);
  return (
    <MKContainer>
      <FlatList
        {...PAGE_LIST_PROPS}
        ItemSeparatorComponent={Divider}
        data={lines}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <EditableProductRow product={item} />}
      />
    </MKContainer>
  );
}
