import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { Divider } from '@/components/atoms/Divider';
import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { MKSelectableRow } from '@/components/molecules/rows/MKSelectableRow';
import { MKModal } from '@/components/organisms/modals/MKModal';
import { buttonTexts } from '@/localization/texts/buttonTexts';
import { sortTexts } from '@/localization/texts/sortTexts';
import { COMMON_NAV_LEFT_PROPS } from '@/styles/headers';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';

import { DEFAULT_SELECTION, SORTING_OPTIONS } from './options';
import type { SortOption } from './options';

type Props = {
  isVisible: boolean;
  onRequestClose: () => void;
  /** Gets the chosen order. The owner hides the modal. */
  handleApplySort: (sort: SortOption) => void;
  /** The order in force. */
  selection?: SortOption;
};

const findMarked = (selection: SortOption) => SORTING_OPTIONS.find(({ label }) => label === selection.label);

/** Lets the shopper choose in which order a list is shown. */
export function SortModal({
  isVisible,
  onRequestClose,
  handleApplySort,
  selection = DEFAULT_SELECTION,
}: Props) {
  const [marked, setMarked] = useState(() => findMarked(selection));
  const [shown, setShown] = useState({ isVisible, selection });
  if (shown.isVisible !== isVisible || shown.selection !== selection) {
    setShown({ isVisible, selection });
    setMarked(findMarked(selection));
  }

  return (
    <MKModal
      navLeftProps={COMMON_NAV_LEFT_PROPS}
      navTitle={sortTexts.title}
      onRequestClose={onRequestClose}
      visible={isVisible}>
      <FlatList
        ItemSeparatorComponent={Divider}
        data={SORTING_OPTIONS}
        extraData={marked}
        keyExtractor={({ key }) => key}
        renderItem={({ item }) => (
          <MKSelectableRow
            isSelected={item === marked}
            item={item}
            onPress={setMarked}
            showWhenNotSelected
            style={styles.row}
            toggleType="radio">
            <MKText text={item.label} />
          </MKSelectableRow>
        )}
      />
      <MKButton
        disabled={(marked ?? DEFAULT_SELECTION).label === selection.label}
        onPress={() => marked && handleApplySort({ ...marked, isSelected: true })}
        text={buttonTexts.apply}
        useBottomDefaults
      />
    </MKModal>
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: DEFAULT_PAD_HORIZONTAL, paddingVertical: 16 } });
