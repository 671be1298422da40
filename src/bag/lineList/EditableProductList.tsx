import { useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { FlatListProps } from 'react-native';

import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { Divider } from '@/components/atoms/Divider';
import { useIsAtRest } from '@/hooks/timers';
import { SharedStyles } from '@/styles/layout';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';

import { CollapseButton } from './CollapseButton';
import { EditableProductRow } from './EditableProductRow';
import { splitIntoUnits } from './lines';
import type { ListedLine, Unit } from './lines';
import { SwipeableRows } from './SwipeableRows';

type EditableProductListProps = {
  products: readonly ListedLine[];
  /** A list that scrolls by itself. It can neither collapse nor be swiped. */
  useFlatList?: boolean;
  flatListProps?: Partial<FlatListProps<Unit>>;
  isCollapsible?: boolean;
  startExpanded?: boolean;
  /** Rows slide aside to be deleted. */
  enableSwiping?: boolean;
  /** Asks the host to let the shopper choose another size for a line of the bag. */
  setItemIdBeingEdited?: (itemId: string) => void;
};

/** The products of a bag or an order, with one row for each unit. `EditableProductListContext` names the screen. */
export function EditableProductList({
  products,
  useFlatList = true,
  flatListProps,
  isCollapsible = false,
  startExpanded = false,
  enableSwiping = false,
  setItemIdBeingEdited,
}: EditableProductListProps) {
  const units = useMemo(() => splitIntoUnits(products), [products]);
  const areRowsAtRest = useIsAtRest(units.length);
  const [isCollapsed, setIsCollapsed] = useState(isCollapsible && !startExpanded);

  const toggle = () => {
    performLayoutAnimation();
    setIsCollapsed(!isCollapsed);
  };
  const renderRow = ({ line, index }: Unit, closeAllSwipeRows?: () => void) => (
    <EditableProductRow
      closeAllSwipeRows={closeAllSwipeRows}
      index={index}
      product={line}
      setItemIdBeingEdited={setItemIdBeingEdited}
    />
  );
  const renderPlainRows = () =>
    units.map((unit, index) => (
      <View key={unit.key}>
        {index > 0 && <Divider />}
        {renderRow(unit)}
      </View>
    ));

  return (
    <>
      {isCollapsible && <CollapseButton isCollapsed={isCollapsed} onPress={toggle} />}
      {useFlatList ? (
        <FlatList
          {...DEFAULT_SCROLL_VIEW_PROPS}
          ItemSeparatorComponent={Divider}
          data={units}
          keyExtractor={({ key }) => key}
          renderItem={({ item }) => renderRow(item)}
          {...flatListProps}
        />
      ) : (
        <View
          style={[
            isCollapsible && isCollapsed && styles.collapsed,
            !areRowsAtRest && SharedStyles.untouchable,
          ]}>
          {enableSwiping ? <SwipeableRows renderRow={renderRow} units={units} /> : renderPlainRows()}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({ collapsed: { display: 'none' } });
