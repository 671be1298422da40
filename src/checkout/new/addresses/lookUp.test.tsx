/*
 * Drives the guest's address form through its look-up, from typed text over suggestions to
 * filled-in fields, and checks late, reordered, failing and unusable answers. The tests give
 * `openAsGuest` their own answers for the suggestion request and, where a place is chosen, for the
 * details request. `hold` keeps answers back until `release` names the one to let go, so a test
 * decides which request ends first.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { getStoreState } from '@/store/getStore';
import { press } from '@/testing/renderScreens';

import {
  describePlace,
  DETAILS,
  getStreet,
  hold,
  lookUp,
  openAsGuest,
  read,
  readStreet,
  SUGGEST,
  suggest,
  type,
} from '../testing/openAddressForm';
import { TEST_IDS } from './AddressFormScreen';

jest.mock('@/platform/webView', () => ({ WebView: () => null }));

describe('the look-up', () => {
  test('suggests nothing for an older text', async () => {
    // The suggestion repeats its input, `1 M` giving `1 M St`, so the screen shows which request
    // it came from.
    const { respond, release } = hold(({ body }) => suggest(`${(body as { input: string }).input} St`));
    await openAsGuest({ [SUGGEST]: respond });
    await lookUp('1 M');
    await lookUp('1 Main');
    // The newer answer comes first. A form that simply showed the latest arrival would end with `1
    // M St`.
    await release('1 Main');
    await release('1 M');
    expect(screen.getByText('1 Main St')).toBeTruthy();
    expect(screen.queryByText('1 M St')).toBeNull();
  });

  test('holds the form back until the chosen address is there', async () => {
    const { respond, release } = hold(() => describePlace());
    await openAsGuest({ [SUGGEST]: suggest('1 Main St'), [DETAILS]: respond });
    await lookUp('1 Main');
    await press('1 Main St');
    expect(screen.getByTestId(TEST_IDS.bottomButton)).toBeDisabled();
    await release('1 Main St');
    expect(screen.getByTestId(TEST_IDS.bottomButton)).toBeEnabled();
  });

  test('that fails leaves the typed street, once it is confirmed', async () => {
    await openAsGuest({ [SUGGEST]: 'no answer' });
    await lookUp('1 Main');
    expect(screen.queryByText('SUGGESTED ADDRESSES')).toBeNull();
    await press('1 Main');
    await press('OKAY');
    expect(readStreet()).toBe('Street Address*, 1 Main');
  });

  test('takes the typed street as it stands in the field when it is pressed', async () => {
    await openAsGuest({ [SUGGEST]: suggest() });
    await lookUp('12 Main Street 4');
    // Changes the field after the look-up of the shorter text, so a row that still held the
    // looked-up `4` would be caught.
    await fireEvent.changeText(screen.getByTestId('autofill-modal-input'), '12 Main Street 45');
    await press('12 Main Street 45');
    await press('OKAY');
    expect(readStreet()).toBe('Street Address*, 12 Main Street 45');
  });

  test('fills in what was tapped last, but not over what is typed since', async () => {
    const { respond, release } = hold(() => describePlace());
    await openAsGuest({ [SUGGEST]: suggest('1 Main St', '2 Main St'), [DETAILS]: respond });
    await lookUp('1 Main');
    await press('1 Main St');
    await fireEvent.press(getStreet());
    await press('2 Main St');
    await type('City*', 'Troy');
    // The place tapped last is answered first, and the earlier one must not overwrite it. The city
    // typed meanwhile stays `Troy`, while the untouched zip code is filled from the place.
    await release('2 Main St');
    await release('1 Main St');
    expect(readStreet()).toBe('Street Address*, 2 Main St');
    expect([read('City*'), read('Zip/Postal Code*')]).toEqual(['Troy', '12207']);
  });

  test.each([
    ['has no parts', { status: 404 }, () => screen.findByText(/^We could not parse the address/)],
    [
      'lies abroad',
      describePlace('GB'),
      () => waitFor(() => expect(getStoreState().alert.visible).toBe(true)),
    ],
  ])('says so when a place %s', async (_, answer, see) => {
    await openAsGuest({ [SUGGEST]: suggest('1 Main St'), [DETAILS]: answer });
    await lookUp('1 Main');
    await press('1 Main St');
    await see();
    // A place that can't be used leaves the fields empty.
    expect(readStreet()).toBe('Street Address*');
    expect(read('City*')).toBe('');
  });
});
