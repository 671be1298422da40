import { screen, waitFor } from '@testing-library/react-native';

import { getCurrentRouteData } from '@/navigation/rootNavigation';

import { openAccounts, PASSWORD, ROBIN } from '../testing/openAccounts';
import { fill, press } from '../testing/user';
import { EditAccountScreen } from './EditAccountScreen';

jest.mock('@/platform/webView', () => ({ WebView: () => null }));

const PATCH = `/api/legacy/v1/users/${ROBIN.id}`;
const CHANGE = '/api/legacy/v1/account/password/change';
const NEW = { 'New Password': 'Boots-2025', 'Confirm New Password': 'Boots-2025' };

async function open(answers?: Parameters<typeof openAccounts>[0]) {
  const accounts = openAccounts(answers);
  await accounts.logIn();
  await accounts.renderScreen(EditAccountScreen);
  await waitFor(() => expect(accounts.store.getState().user.ovcProfile.isLoading).toBe(false));
  return accounts;
}
const getSubmit = () => screen.getByRole('button', { name: 'SUBMIT' });

async function confirm(currentPassword: string) {
  await press('SUBMIT');
  await screen.findByText('Please Confirm');
  await fill({ 'Current Password': currentPassword });
  await press('APPLY');
}

test.each([
  ['the phone number', { Phone: '2125550199' }, 'Your details have been updated.', [PATCH]],
  ['the password', NEW, 'Password successfully changed', [CHANGE]],
  [
    'both',
    { Phone: '2125550199', ...NEW },
    'Your details have been updated. Password successfully changed',
    [PATCH, CHANGE],
  ],
])('%s can be changed, and the account tab is told', async (_, texts, told, paths) => {
  const { requests, store } = await open();
  expect(getSubmit()).toBeDisabled();
  await fill(texts);
  await confirm(PASSWORD);
  await waitFor(() => expect(getCurrentRouteData()?.name).toBe('AccountScreen'));
  expect(getCurrentRouteData()?.params).toEqual({ flashBannerProps: { text: told } });
  expect(requests.map(({ path }) => path).filter(path => path === PATCH || path === CHANGE)).toEqual(paths);
  const password = 'New Password' in texts ? 'Boots-2025' : PASSWORD;
  expect(store.getState().auth).toMatchObject({ email: ROBIN.email, password });
});

test('a wrong password changes nothing, and the shopper can try again', async () => {
  const objection = { status: 400, body: { errors: [{ message: 'The password is not correct.' }] } };
  const { getPaths } = await open({ [`PATCH ${PATCH}`]: objection });
  await fill({ Phone: '2125550199', ...NEW });
  await confirm('Slippers-1');
  await screen.findByText('The password is not correct.');
  expect(getPaths()).not.toContain(`POST ${CHANGE}`);
  expect(screen.getByLabelText('Phone')).toHaveDisplayValue('2125550199');
  await waitFor(() => expect(getSubmit()).toBeEnabled());
});

test('a new password waits for details that are not right yet', async () => {
  await open();
  await fill({ 'Email*': 'robin@', ...NEW });
  expect(getSubmit()).toBeDisabled();
});

test.each(['Robin van der Lee', '李明'])(
  'the name %s stays whole when something else is changed',
  async name => {
    const { findBody } = await open({ 'GET /account/v1/users/me': { body: { ...ROBIN, name } } });
    await fill({ Phone: '2125550199' });
    await confirm(PASSWORD);
    await waitFor(() => expect(findBody('PATCH', PATCH)).toMatchObject({ name }));
  },
);

test('a guest whom a link leads here logs in first, and finds the account’s details', async () => {
  await openAccounts().renderScreen(EditAccountScreen);
  expect(screen.queryByLabelText('First Name*')).toBeNull();
  await press('LOG IN / CREATE ACCOUNT');
  await fill({ Email: ROBIN.email, Password: PASSWORD });
  await press('LOG IN');
  expect(await screen.findByLabelText('First Name*')).toHaveDisplayValue('Robin');
});
