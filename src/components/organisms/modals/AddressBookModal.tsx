import { useState } from 'react';

import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { Divider } from '@/components/atoms/Divider';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { HiddenDelete } from '@/components/molecules/rows/HiddenDelete';
import { SelectableListItem } from '@/components/molecules/rows/SelectableListItem';
import { SwipeList } from '@/components/molecules/rows/SwipeList';
import { useRefresh } from '@/hooks/useBusy';
import { createAddressBookListing } from '@/localization/format/addresses';
import type { AddressFields } from '@/localization/format/addresses';
import { addressBookModalTexts } from '@/localization/texts/addressBookModalTexts';
import { commonTexts } from '@/localization/texts/commonTexts';
import { errorTexts } from '@/localization/texts/errorTexts';
import { SharedStyles } from '@/styles/layout';

import { MKModal } from './MKModal';

export type BookedAddress = AddressFields & { id: string };

/** The saved addresses of a shopper, and what can be done with them. */
export interface AddressBook {
  addresses: readonly BookedAddress[];
  /** Of the latest reading. Without a success, an empty list doesn't mean that there are no addresses. */
  status: 'idle' | 'loading' | 'success' | 'error';
  /** True while addresses are being deleted, also by another screen. */
  isDeleting: boolean;
  /** Resolves when the platform has answered, also with an error. */
  deleteAddresses: (ids: string[]) => Promise<void>;
  refresh: () => Promise<void>;
}

interface AddressBookModalProps {
  book: AddressBook;
  isVisible: boolean;
  /** Takes the position of the address in the book. */
  onAddressPress: (position: number) => void;
  onRequestClose: () => void;
}

/** The address book, where addresses can be selected and deleted. */
export function AddressBookModal({ book, isVisible, onAddressPress, onRequestClose }: AddressBookModalProps) {
  const { addresses, isDeleting } = book;
  const { isRefreshing, refresh } = useRefresh(book.refresh);
  const [isEditing, setIsEditing] = useState(false);
  const [pickedIds, setPickedIds] = useState<string[]>([]);
  const [deletion, setDeletion] = useState<'one' | 'several'>();

  const isEmpty = addresses.length === 0;
  const isBusy = isDeleting || !!deletion;
  // Ignores selected addresses that have been removed meanwhile.
  const selectedIds = pickedIds.filter(id => addresses.some(address => address.id === id));

  const remove = async (ids: string[], kind: 'one' | 'several') => {
    setDeletion(kind);
    await book.deleteAddresses(ids);
    setDeletion(undefined);
  };
  const toggleEditing = () => {
    performLayoutAnimation();
    if (selectedIds.length > 0) void remove(selectedIds, 'several');
    setPickedIds([]);
    setIsEditing(!isEditing);
  };
  const pressRow = (id: string, position: number) => {
    if (!isEditing) onAddressPress(position);
    else if (selectedIds.includes(id)) setPickedIds(selectedIds.filter(other => other !== id));
    else setPickedIds([...selectedIds, id]);
  };

  const getEditLabel = () => {
    if (isEmpty) return '';
    if (!isEditing) return commonTexts.edit;
    return selectedIds.length > 0 ? commonTexts.remove : commonTexts.done.toLocaleUpperCase();
  };
  const renderEmpty = () => {
    if (book.status === 'idle' || book.status === 'loading') return <LoadingSpinner />;
    const text =
      book.status === 'error' ? errorTexts.shopUnreachable : addressBookModalTexts.addressesNotFound;
    return <MKText pAllpx={10} text={text} textAlign="center" />;
  };
  return (
    <MKModal
      navRightProps={{ disabled: isEmpty, mkTextProps: { text: getEditLabel() }, onPress: toggleEditing }}
      navTitle={addressBookModalTexts.selectAddress}
      onRequestClose={onRequestClose}
      visible={isVisible}>
      <MKContainer alignItems="center" justifyContent={isEmpty ? 'center' : 'flex-start'}>
        {isDeleting && deletion !== 'one' && !isEmpty && (
          <MKView mBpx={10} mTpx={20}>
            <LoadingSpinner size="small" />
          </MKView>
        )}
        {isEmpty ? (
          renderEmpty()
        ) : (
          <SwipeList
            ItemSeparatorComponent={Divider}
            data={addresses}
            extraData={[isEditing, isBusy, pickedIds]}
            isSwipeable={!isEditing}
            keyExtractor={({ id }) => id}
            onRefresh={refresh}
            refreshing={isRefreshing}
            renderHiddenItem={({ id, addressLine1 }) => (
              <HiddenDelete
                disableType="spin"
                disabled={isBusy}
                item={id}
                name={addressLine1}
                removeItem={() => void remove([id], 'one')}
                text={commonTexts.delete}
              />
            )}
            renderItem={(address, position) => (
              <SelectableListItem
                disabled={isBusy}
                editingEnabled={isEditing}
                isSelected={selectedIds.includes(address.id)}
                onPress={() => pressRow(address.id, position)}>
                <MKText
                  color="gray101s"
                  mBpx={4}
                  size={5}
                  text={createAddressBookListing(address, { includeName: true })}
                />
              </SelectableListItem>
            )}
            style={SharedStyles.fullWidthP}
          />
        )}
      </MKContainer>
    </MKModal>
  );
}
