import { memo, useRef, useState } from 'react';
import type { ReactNode } from 'react';

import { WIDTH } from '@/styles/dimensions';
import { RIGHT_SWIPE_OPEN_VALUE } from '@/styles/lists';

import { HiddenDelete } from './HiddenDelete';
import { SelectableListItem } from './SelectableListItem';
import { SwipeRow } from './SwipeRow';

interface MKSwipeRowProps<Item> {
  item: Item;
  children?: ReactNode;
  /** The row can be selected, and not be swiped. */
  isEditable?: boolean;
  isSelected?: boolean;
  /** The label of the delete button. */
  hiddenText?: string;
  /** What the row is about, for screen readers. */
  name?: string;
  paddingLeft?: number;
  /** A swipe across the whole row deletes, without a press on the button. */
  enableSwipeToDelete?: boolean;
  onPressRow: (item: Item) => void;
  onPressDelete: (item: Item) => void;
  onSwipeValueChange?: (event: { value: number }) => void;
}

const OPEN = -RIGHT_SWIPE_OPEN_VALUE;
const OUT = -WIDTH;
const HALF_WAY = OUT / 2;
const DELETES = OUT * 0.985;

function SwipeToDeleteRow<Item>({
  item,
  children,
  isEditable,
  isSelected,
  hiddenText,
  name,
  paddingLeft,
  enableSwipeToDelete = false,
  onPressRow,
  onPressDelete,
  onSwipeValueChange,
}: MKSwipeRowProps<Item>) {
  const [openValue, setOpenValue] = useState(OPEN);
  const isRemoving = useRef(false);

  const handleValueChange = (value: number) => {
    onSwipeValueChange?.({ value });
    if (!enableSwipeToDelete) return;
    setOpenValue(value <= HALF_WAY ? OUT : OPEN);
    if (value <= DELETES && !isRemoving.current) {
      isRemoving.current = true;
      onPressDelete(item);
    }
  };
  return (
    <SwipeRow
      friction={30}
      hidden={<HiddenDelete item={item} name={name} removeItem={onPressDelete} text={hiddenText} />}
      isSwipeable={!isEditable}
      onValueChange={handleValueChange}
      openValue={openValue}>
      <SelectableListItem
        bgColor="white248s"
        disabled={!isEditable}
        editingEnabled={!!isEditable}
        isSelected={isSelected}
        onPress={() => onPressRow(item)}
        paddingLeft={paddingLeft}>
        {children}
      </SelectableListItem>
    </SwipeRow>
  );
}

/** A row that is swiped to the left to delete it, or selected while its list is being edited. */
export const MKSwipeRow = memo(SwipeToDeleteRow) as typeof SwipeToDeleteRow;
