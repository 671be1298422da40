/*
 * Draws one saved address as a row that can be selected, with a separate text to delete it. It
 * holds no state: the parent says whether the row is selected and gets the address back with each
 * press.
 */
import { StyleSheet } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { MKSelectableRow } from '@/components/molecules/rows/MKSelectableRow';
import { createAddressBookListing } from '@/localization/format/addresses';
import { createName } from '@/localization/format/names';
import { SharedStyles } from '@/styles/layout';
import type { SavedAddress } from '@/types/checkout';

import { texts } from '../texts';
import { TEST_IDS } from './savedAddresses';

type Props = {
  address: SavedAddress;
  isSelected: boolean;
  /**
   * Both callbacks receive the whole address, so a parent can share one handler between rows and
   * needs no lookup by id.
   */
  onRowPress: (address: SavedAddress) => void;
  onDeletePress: (address: SavedAddress) => void;
};

/** A saved address to choose, or to delete. */
export const SelectableAddressRow = ({ address, isSelected, onRowPress, onDeletePress }: Props) => (
  <MKView style={[SharedStyles.bottomListBorderLine, styles.row]}>
    <MKSelectableRow
      isSelected={isSelected}
      item={address}
      onPress={onRowPress}
      showWhenNotSelected
      testID={TEST_IDS.addressRow(address.id)}
      togglePosition="top-right">
      <MKView flex={1}>
        <MKText mBpx={4} semiBold size={3} text={createName(address)} />
        <MKText size={3} text={createAddressBookListing(address, { includeCountry: true })} />
      </MKView>
    </MKSelectableRow>
    <MKText
      alignSelf="flex-start"
      color="gray101s"
      onPress={() => onDeletePress(address)}
      // Easier to hit than its text alone.
      pBpx={16}
      pTpx={8}
      size={3}
      text={texts.delete}
      underline
    />
  </MKView>
);

/**
 * Stands after the shared border style in the list, so its top padding would win over one set
 * there. The delete text brings the space at the bottom with its own padding.
 */
const styles = StyleSheet.create({ row: { paddingTop: 16 } });
