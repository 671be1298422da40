import { useCallback, useState } from 'react';
import { FlatList } from 'react-native';
import type { FlatListProps } from 'react-native';
import { PAGE_LIST_PROPS } from '../lists/MKScrollView';
import { AccordionListItem } from './AccordionListItem';
import type { AccordionItem, ListItemProps, SubListItemProps } from './AccordionListItem';

interface AccordionProps<Item extends AccordionItem> {
  data: readonly Item[];
  /** Off: the parents are rendered in place, not in a list that scrolls. */
  useFlatList?: boolean;
  flatListProps?: Partial<FlatListProps<Item>>;
  listItemProps: ListItemProps<Item>;
  subListItemProps?: SubListItemProps<Item>;
}

/** A list of rows that open to show their sub-items, one at a time. */
export function Accordion<Item extends AccordionItem>({
  data,
  useFlatList = true,
  flatListProps,
  listItemProps,
  subListItemProps,
}: AccordionProps<Item>) {
  /** By index, so that the open row stays open when the list grows. */
  const [expandedIndex, setExpandedIndex] = useState<number>();

  // Reset when the open row has been removed.
  if (expandedIndex !== undefined && expandedIndex >= data.length) setExpandedIndex(undefined);

  const setIsIndexExpanded = useCallback((index: number, isExpanded: boolean) => {
    setExpandedIndex(isExpanded ? index : undefined);
  }, []);

  const renderItem = (listItem: Item, index: number) => (
    <AccordionListItem
      key={index}
      {...listItemProps}
      index={index}
      isExpanded={index === expandedIndex}
      listItem={listItem}
      setIsIndexExpanded={setIsIndexExpanded}
      subListItemProps={subListItemProps}
    />
  );
  if (!useFlatList) return data.map(renderItem);
  return (
    <FlatList
      {...flatListProps}
      {...PAGE_LIST_PROPS}
      data={data}
      extraData={expandedIndex}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item, index }) => renderItem(item, index)}
    />
  );
}
