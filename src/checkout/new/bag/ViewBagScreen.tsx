import { useLayoutEffect } from 'react';
import { FlatList } from 'react-native';

import { useBagItems } from '@/bag/hooks';
import { EditableProductRow } from '@/bag/lineList/EditableProductRow';
import { Divider } from '@/components/atoms/Divider';
import { MKContainer } from '@/components/atoms/MKContainer';
import { useNewCheckoutNavigation } from '@/navigation/screenNavigation';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';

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
        {...DEFAULT_SCROLL_VIEW_PROPS}
        ItemSeparatorComponent={Divider}
        data={lines}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <EditableProductRow product={item} />}
      />
    </MKContainer>
  );
}
