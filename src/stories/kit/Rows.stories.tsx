/*
 * Shows rows that can be selected, swiped and deleted. The selection stories share a hook that
 * keeps the chosen entries as strings, and the rows are told whether they are selected by a lookup
 * in it. The deletion stories hold their data in state and drop an entry when a row asks for it.
 * The entries themselves serve as React keys or list keys, so they have to be unique.
 */
import { useState } from 'react';

import { Divider } from '@/components/atoms/Divider';
import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { HiddenDelete } from '@/components/molecules/rows/HiddenDelete';
import { MKSelectableRow } from '@/components/molecules/rows/MKSelectableRow';
import { MKSwipeRow } from '@/components/molecules/rows/MKSwipeRow';
import { RadioCircle } from '@/components/molecules/rows/RadioCircle';
import { SelectableListItem } from '@/components/molecules/rows/SelectableListItem';
import { SwipeList } from '@/components/molecules/rows/SwipeList';

export default { title: 'Kit/Rows' };

/**
 * With ['a'] selected, toggling 'a' gives [] and toggling 'b' gives ['a', 'b'].
 */
const useSelection = () => {
  const [selected, setSelected] = useState<string[]>([]);
  // Builds a new array each time, since React skips the update when it gets the same reference. It
  // works from the list of the current render.
  const toggle = (entry: string) =>
    setSelected(selected.includes(entry) ? selected.filter(other => other !== entry) : [...selected, entry]);
  // The const assertion makes this a tuple, so callers get the list and the function with their
  // own types instead of a union.
  return [selected, toggle] as const;
};

/**
 * Three toggle types times three positions give nine rows over one selection. The joined name,
 * such as checkboxleft, is key, item and selection entry at once. As toggle is handed over
 * directly, the row must call it with its item for the lookup to match.
 */
export const Selectable = () => {
  const [selected, toggle] = useSelection();
  return (
    <MKView pAllpx={20}>
      {(['checkbox', 'checkmark', 'radio-circle'] as const).map(type =>
        (['left', 'right', 'top-right'] as const).map(position => (
          <MKSelectableRow
            isSelected={selected.includes(type + position)}
            item={type + position}
            key={type + position}
            onPress={toggle}
            showWhenNotSelected
            style={{ paddingVertical: 10 }}
            toggleType={type}
            togglePosition={position}>
            <MKText mHpx={10} text={`${type}, ${position}`} />
          </MKSelectableRow>
        )),
      )}
      <MKSelectableRow disabled onPress={toggle} showWhenNotSelected>
        <MKText text="Disabled" />
      </MKSelectableRow>
      <MKView flexDirection="row" mTpx={20}>
        <RadioCircle isToggled={selected.includes('circle')} onPress={() => toggle('circle')} />
      </MKView>
    </MKView>
  );
};

/**
 * These rows are given no item, so each handler names its own entry. The two entries are toggled
 * independently, and the disabled row has no handler at all.
 */
export const ListItems = () => {
  const [selected, toggle] = useSelection();
  return (
    <MKView>
      <SelectableListItem isSelected={selected.includes('a')} onPress={() => toggle('a')}>
        <MKText text="Something to select" />
      </SelectableListItem>
      <Divider />
      <SelectableListItem isSelected={selected.includes('b')} onPress={() => toggle('b')} seen={false}>
        <MKText text="Something new with a name that is longer than the row and goes on in the next line" />
      </SelectableListItem>
      <Divider />
      <SelectableListItem disabled>
        <MKText text="不能选择" />
      </SelectableListItem>
    </MKView>
  );
};

const SEARCHES = ['Jordan 1 Retro High', 'Yeezy 350', '白色运动鞋'];

/**
 * The rows are drawn from state, so deleting one filters it out and the next render leaves it
 * away. One button switches the edit mode for all rows together.
 */
export const SwipeToDelete = () => {
  const [searches, setSearches] = useState(SEARCHES);
  const [isEditable, setIsEditable] = useState(false);
  const [selected, toggle] = useSelection();
  return (
    <MKView>
      {searches.map(search => (
        <MKSwipeRow
          enableSwipeToDelete
          hiddenText="Delete"
          isEditable={isEditable}
          isSelected={selected.includes(search)}
          item={search}
          key={search}
          onPressDelete={() => setSearches(searches.filter(other => other !== search))}
          onPressRow={toggle}>
          <MKText text={search} />
        </MKSwipeRow>
      ))}
      <MKButton mAllpx={20} onPress={() => setIsEditable(!isEditable)} text={isEditable ? 'Done' : 'Edit'} />
    </MKView>
  );
};

export const SwipeListOfRows = () => {
  // Starts with "Row 1" to "Row 30". The array is built on each render, but useState uses it only
  // on the first.
  const [rows, setRows] = useState(Array.from({ length: 30 }, (_, index) => `Row ${index + 1}`));
  // Names the last row pressed, which shows that a press reached the row in front and not the
  // delete button behind it.
  const [pressed, setPressed] = useState('');
  return (
    <MKView flex={1}>
      <MKText text={`Pressed: ${pressed}`} />
      <SwipeList
        data={rows}
        keyExtractor={row => row}
        renderHiddenItem={row => (
          <HiddenDelete
            item={row}
            removeItem={() => setRows(rows.filter(other => other !== row))}
            text="Delete"
          />
        )}
        renderItem={row => (
          <SelectableListItem editingEnabled={false} onPress={() => setPressed(row)}>
            <MKText text={row} />
          </SelectableListItem>
        )}
      />
    </MKView>
  );
};

/**
 * The delete button stands here without a row in front of it, so the box gives it a height of 60.
 */
export const DeleteBusy = () => (
  <MKView style={{ height: 60 }}>
    <HiddenDelete disabled disableType="spin" item="" removeItem={() => {}} text="Delete" />
  </MKView>
);
