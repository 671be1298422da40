/*
 * Renders modals and presses or types in them as a shopper would, then checks what their callbacks
 * were told. The address book cases redraw the same component with another book, the way a parent
 * does after a fetch, to see what survives the change. The autofill case runs on a fake clock, and
 * the last case checks which handler the close X of the shared window calls.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';

import { errorTexts } from '@/localization/texts/errorTexts';

import { AddressBookModal } from './AddressBookModal';
import type { AddressBook, BookedAddress } from './AddressBookModal';
import { AutofillModal } from './AutofillModal';
import { MKModal } from './MKModal';

// Jest lifts this call above the imports, so the factory has to require the mock itself and can't
// use an imported name.
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);

/**
 * Waits on the real clock. The autofill test sets up its own user for the fake one.
 */
const user = userEvent.setup();

describe('the address book', () => {
  // The id is part of the first name, so a pattern such as /Shopper 3/ finds one row. Fields in
  // rest win over the defaults.
  const makeAddress = (id: string, rest: Partial<BookedAddress> = {}): BookedAddress => ({
    id,
    firstName: `Shopper ${id}`,
    lastName: 'Lee',
    addressLine1: '1 Main Street',
    city: { name: 'Boston' },
    state: { name: 'MA' },
    zipCode: '02108',
    country: { name: 'United States' },
    ...rest,
  });
  const [ONE, TWO, THREE] = ['1', '2', '3'].map(id => makeAddress(id)) as [
    BookedAddress,
    BookedAddress,
    BookedAddress,
  ];
  const onAddressPress = jest.fn();
  const deleteAddresses = jest.fn<Promise<void>, [string[]]>(async () => undefined);
  // Clears the recorded calls but keeps the implementations, so deleteAddresses still resolves.
  beforeEach(() => jest.clearAllMocks());

  // A book that has loaded and is idle, unless the second argument says otherwise.
  const draw = (addresses: BookedAddress[], book: Partial<AddressBook> = {}) => (
    <AddressBookModal
      book={{
        addresses,
        status: 'success',
        isDeleting: false,
        deleteAddresses,
        refresh: async () => undefined,
        ...book,
      }}
      isVisible
      onAddressPress={onAddressPress}
      onRequestClose={() => {}}
    />
  );
  const press = (text: string | RegExp) => user.press(screen.getByText(text));

  test('deletes what was picked, also when the list has changed since', async () => {
    await render(draw([ONE, TWO, THREE]));
    await press('EDIT');
    await press(/Shopper 3/);
    await press(/Shopper 1/);
    await press(/Shopper 2/);
    // Fetched again: another order, and one is gone.
    await screen.rerender(draw([THREE, TWO]));
    await press('REMOVE');
    // Address 1 was picked too, but the new list lacks it, so it is left out.
    expect(deleteAddresses).toHaveBeenCalledWith(['3', '2']);
  });

  test('edits nothing when everything picked has gone', async () => {
    await render(draw([ONE, TWO]));
    await press('EDIT');
    await press(/Shopper 1/);
    await screen.rerender(draw([TWO]));
    // The lookup throws if there is no DONE, so this also checks that the vanished address no
    // longer counts as picked.
    await press('DONE');
    expect(deleteAddresses).not.toHaveBeenCalled();
  });

  test('shows an address without a state, and tells its position', async () => {
    await render(draw([ONE, makeAddress('4', { city: { name: 'London' }, state: null, zipCode: 'N1 9GU' })]));
    await press(/London N1 9GU/);
    // Positions count from zero: the London address is the second of two.
    expect(onAddressPress).toHaveBeenCalledWith(1);
  });

  test('isn’t called empty before it has been read', async () => {
    const NONE = /You don't have any saved address/;
    // The list is empty in all three draws; only the status differs, and only success may lead to
    // the empty message.
    await render(draw([], { status: 'loading' }));
    expect(screen.queryByText(NONE)).toBeNull();
    await screen.rerender(draw([], { status: 'error' }));
    expect(screen.queryByText(NONE)).toBeNull();
    expect(screen.getByText(errorTexts.shopUnreachable)).toBeOnTheScreen();
    await screen.rerender(draw([]));
    expect(screen.getByText(NONE)).toBeOnTheScreen();
  });

  test('takes no presses while addresses are being deleted, and does again', async () => {
    await render(draw([ONE], { isDeleting: true }));
    await press(/Shopper 1/);
    expect(onAddressPress).not.toHaveBeenCalled();
    await screen.rerender(draw([ONE]));
    await press(/Shopper 1/);
    expect(onAddressPress).toHaveBeenCalledWith(0);
  });
});

test('the autofill field reports once the typing pauses, whatever function its owner gives each time', async () => {
  // Comes before the render, so that the field's pause is timed by the fake clock.
  jest.useFakeTimers();
  const told: string[] = [];
  await render(
    <AutofillModal
      getSections={() => []}
      onChangeTextCallback={text => told.push(text)}
      onItemPress={() => {}}
      stateKey="city"
      visible
    />,
  );
  // Typing has short waits of its own, which would never end if nothing moved the fake clock.
  const typing = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  await typing.type(screen.getByTestId('autofill-modal-input'), 'Bost');
  expect(told).toEqual([]);
  // This is the default callbackDelay. Each letter restarts the wait, so the four letters give one
  // report.
  await act(() => jest.advanceTimersByTime(350));
  expect(told).toEqual(['Bost']);
  // The first search may have failed.
  await typing.clear(screen.getByTestId('autofill-modal-input'));
  // Clearing the field starts a wait as well, but the first new letter cancels it, so no empty
  // text is reported.
  await typing.type(screen.getByTestId('autofill-modal-input'), 'Bost');
  await act(() => jest.advanceTimersByTime(350));
  expect(told).toEqual(['Bost', 'Bost']);
  jest.useRealTimers();
});

test('the close X of a modal always closes it', async () => {
  const close = jest.fn();
  // Passed in through navLeftProps, where MKModal overrides it with onRequestClose.
  const other = jest.fn();
  await render(
    <MKModal navLeftProps={{ icon: 'bag', onPress: other }} navTitle="Sort" onRequestClose={close} visible />,
  );
  await user.press(screen.getByRole('button', { name: 'close' }));
  expect(close).toHaveBeenCalledTimes(1);
  expect(other).not.toHaveBeenCalled();
});
