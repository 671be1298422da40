import type { ReactNode } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import type { FlatListProps } from 'react-native';

import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { MKView } from '@/components/atoms/MKView';
import type { MKViewProps } from '@/components/atoms/MKView';
import { useFnAfterValueHasChanged } from '@/hooks/valueChanges';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';

import { AccordionParentRow } from './AccordionParentRow';
import type { AccordionParentRowProps } from './AccordionParentRow';

/** A parent opens when it has sub-items. */
export interface AccordionItem {
  subListData?: readonly unknown[];
}

type SubItemOf<Item extends AccordionItem> = NonNullable<Item['subListData']>[number];

/** How the owner wants every parent. */
export interface ListItemProps<Item> extends Pick<
  AccordionParentRowProps,
  'rightIconProps' | 'touchableType'
> {
  renderListItem: (item: Item) => ReactNode;
  onPress?: (item: Item) => void;
  onExpandedChange?: (isExpanded: boolean, item: Item) => void;
  useFlatList?: boolean;
  touchableProps?: Pick<AccordionParentRowProps, 'style'>;
}

/** How the owner wants every sub-item. */
export interface SubListItemProps<Item extends AccordionItem> {
  renderSubListItem: (place: {
    subListItem: SubItemOf<Item>;
    parentListItem: Item;
    index: number;
  }) => ReactNode;
  viewProps?: MKViewProps;
  flatListProps?: Partial<FlatListProps<SubItemOf<Item>>>;
}

interface AccordionListItemProps<Item extends AccordionItem> extends ListItemProps<Item> {
  listItem: Item;
  index: number;
  isExpanded: boolean;
  setIsIndexExpanded: (index: number, isExpanded: boolean) => void;
  subListItemProps?: SubListItemProps<Item>;
}

/** A parent row with its sub-items below it, which are rendered only while it is open. */
export function AccordionListItem<Item extends AccordionItem>({
  listItem,
  index,
  isExpanded,
  setIsIndexExpanded,
  renderListItem,
  onPress,
  onExpandedChange,
  useFlatList = true,
  touchableType,
  touchableProps,
  rightIconProps,
  subListItemProps,
}: AccordionListItemProps<Item>) {
  const subItems = (listItem.subListData ?? []) as readonly SubItemOf<Item>[];
  const isExpandable = subItems.length > 0;

  useFnAfterValueHasChanged(isExpanded, () => onExpandedChange?.(isExpanded, listItem));

  const handlePress = () => {
    if (isExpandable) {
      performLayoutAnimation({ force: true });
      setIsIndexExpanded(index, !isExpanded);
    }
    onPress?.(listItem);
  };
  const renderSubItem = (subListItem: SubItemOf<Item>, position: number) =>
    isExpanded && subListItemProps ? (
      <MKView
        key={position}
        {...subListItemProps.viewProps}
        style={[styles.shown, subListItemProps.viewProps?.style]}>
        {subListItemProps.renderSubListItem({ subListItem, parentListItem: listItem, index: position })}
      </MKView>
    ) : null;

  return (
    <>
      <AccordionParentRow
        {...touchableProps}
        isExpandable={isExpandable}
        isExpanded={isExpanded}
        onPress={handlePress}
        rightIconProps={rightIconProps}
        touchableType={touchableType}>
        {renderListItem(listItem)}
      </AccordionParentRow>
      {isExpandable && useFlatList && (
        <FlatList
          {...subListItemProps?.flatListProps}
          {...DEFAULT_SCROLL_VIEW_PROPS}
          data={subItems}
          extraData={isExpanded}
          keyExtractor={(_, position) => String(position)}
          renderItem={({ item, index: position }) => renderSubItem(item, position)}
        />
      )}
      {isExpandable && !useFlatList && subItems.map(renderSubItem)}
    </>
  );
}

const styles = StyleSheet.create({ shown: { opacity: 1 } });
