import { useMemo } from 'react';
import { FlatList } from 'react-native';

import { Divider } from '@/components/atoms/Divider';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';

import type { BagLine } from '../model/types';
import { EditableProductRow } from './EditableProductRow';

/** The lines of a bag, a row for each unit. */
export function EditableProductList({ products }: { products: readonly BagLine[] }) {
  const units = useMemo(
    () => products.flatMap(line => Array.from({ length: line.quantity }, () => line)),
    [products],
  );
  return (
    <FlatList
      {...DEFAULT_SCROLL_VIEW_PROPS}
      ItemSeparatorComponent={Divider}
      data={units}
      keyExtractor={({ productId }, index) => `${productId}-${index}`}
      renderItem={({ item }) => <EditableProductRow product={item} />}
    />
  );
}
