/*
 * Adds a header button for logged-in members that opens a modal with their address book, and hands
 * the address picked there to the parent through onChoose. The addresses are fetched when the
 * screen gains focus and again on a press of the button. The modal reports a position, which is
 * looked up in the fetched list.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useMemo } from 'react';

import { useAddressBook, useFetchedUserAddresses, useFetchUserAddresses } from '@/account/addressBook/hooks';
import type { MKTextProps } from '@/components/atoms/MKText';
import { NavRightElement } from '@/components/molecules/header/NavRightElement';
import { AddressBookModal } from '@/components/organisms/modals/AddressBookModal';
import { domesticCheckoutForm } from '@/elementIds';
import { useToggle } from '@/hooks/useToggle';
import { saveAddressModalTexts } from '@/localization/texts/saveAddressModalTexts';
import { useRootStackSetOptions } from '@/navigation/useRootStackSetOptions';
import { useIsUserLoggedIn } from '@/session/hooks';
import type { SavedAddress } from '@/types/checkout';

/** Breaks the text into two lines, so that there is room for the title. */
const HEADER_TEXT: MKTextProps = { bold: true, size: 5, style: { maxWidth: 70 }, textAlign: 'right' };

type Props = { disabled: boolean; onChoose: (address: SavedAddress) => void };

/** Opens a member's address book from a button in the header. Guests have no button. */
export function SavedAddresses({ disabled, onChoose }: Props) {
  const isLoggedIn = useIsUserLoggedIn();
  const book = useAddressBook();
  const addresses = useFetchedUserAddresses();
  const { refetchUserAddresses } = useFetchUserAddresses();
  const [isOpen, toggleOpen] = useToggle();
  // While the screen is focused, a callback with a new identity runs again, so
  // refetchUserAddresses has to stay the same between renders.
  useFocusEffect(refetchUserAddresses);

  const headerOptions = useMemo(
    () => ({
      headerRight: () =>
        isLoggedIn && (
          <NavRightElement
            disabled={disabled}
            inDefaultNavOptions
            mkTextProps={{ ...HEADER_TEXT, text: saveAddressModalTexts.savedAddresses }}
            onPress={() => {
              toggleOpen();
              // The last reading may have failed.
              refetchUserAddresses();
            }}
            testID={domesticCheckoutForm.SAVED_ADDRESSES_BTN}
          />
        ),
    }),
    [isLoggedIn, disabled, toggleOpen, refetchUserAddresses],
  );
  useRootStackSetOptions(headerOptions);

  // The position counts within addresses, so the modal has to show book in that same order.
  const choose = (position: number) => {
    const address = addresses[position];
    toggleOpen(false);
    // A position that has no address, such as 2 in a list of two, closes the modal and chooses
    // nothing.
    if (address) onChoose(address);
  };
  return (
    <AddressBookModal
      book={book}
      isVisible={isOpen}
      onAddressPress={choose}
      onRequestClose={() => toggleOpen(false)}
    />
  );
}
