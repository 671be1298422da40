import { screen, userEvent, waitFor } from '@testing-library/react-native';

import { getCurrentRouteData } from '@/navigation/rootNavigation';
import { MEMBER } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';
import { createDeferred } from '@/testing/promises';

import { openAccounts, PASSWORD } from '../testing/openAccounts';
import { fill, press } from '../testing/user';
import { EditAccountScreen } from './EditAccountScreen';

jest.mock('@/platform/webView', () => ({ WebView: () => null }));

const PATCH = `/api/legacy/v1/users/${MEMBER.id}`;
const CHANGE = '/api/legacy/v1/account/password/change';
const NEW = { 'New Password': 'Boots-2025', 'Confirm New Password': 'Boots-2025' };

async function open(answers?: Answers) {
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
  const { getRequests, store } = await open();
  expect(getSubmit()).toBeDisabled();
  await fill(texts);
  await confirm(PASSWORD);
  await waitFor(() => expect(getCurrentRouteData()?.name).toBe('AccountScreen'));
  expect(getCurrentRouteData()?.params).toEqual({ flashBannerProps: { text: told } });
  expect(getRequests('* /api/legacy/**').map(({ path }) => path)).toEqual(paths);
  const password = 'New Password' in texts ? 'Boots-2025' : PASSWORD;
  expect(store.getState().auth).toMatchObject({ email: MEMBER.email, password });
});

test('a wrong password changes nothing, and the shopper can try again', async () => {
  const objection = { status: 400, body: { errors: [{ message: 'The password is not correct.' }] } };
  const { getRequests } = await open({ [`PATCH ${PATCH}`]: objection });
  await fill({ Phone: '2125550199', ...NEW });
  await confirm('Slippers-1');
  await screen.findByText('The password is not correct.');
  expect(getRequests(`POST ${CHANGE}`)).toHaveLength(0);
  expect(screen.getByLabelText('Phone')).toHaveDisplayValue('2125550199');
  await waitFor(() => expect(getSubmit()).toBeEnabled());
});

test('a new password waits for details that are not right yet', async () => {
  await open();
  await fill({ 'Email*': 'robin@', ...NEW });
  expect(getSubmit()).toBeDisabled();
});

test('two equal new passwords that are too weak match, and are not saved', async () => {
  await open();
  await fill({ 'New Password': 'secretsecret', 'Confirm New Password': 'secretsecret' });
  expect(screen.getAllByRole('alert')).toHaveLength(1);
  expect(screen.getByText(/at least 8 characters/)).toBeOnTheScreen();
  expect(getSubmit()).toBeDisabled();
});

const ME = 'GET /account/v1/users/me';

test.each([
  [{ Phone: '2125550199' }, { phoneNumber: '2125550199' }],
  [{ 'Email*': 'an.address.with.more.than.forty.letters@shop.example ' }, {}],
  [{ 'Last Name*': 'García' }, { firstName: 'José', lastName: 'García', name: 'José García' }],
])('%j is all that is changed, whatever another device has saved meanwhile', async (texts, changes) => {
  const { answers, getRequests } = await open({
    [ME]: { body: { ...MEMBER, name: 'Robin García Márquez' } },
  });
  expect(screen.getByLabelText('Last Name*')).toHaveDisplayValue('García Márquez');
  await fill(texts);
  const elsewhere = { email: 'jose@shop.example', phoneNumber: '2125550111' };
  answers[ME] = { body: { ...MEMBER, ...elsewhere, name: 'José García Márquez' } };
  await confirm(PASSWORD);
  await waitFor(() => expect(getRequests(`PATCH ${PATCH}`)).toHaveLength(1));
  const email = 'Email*' in texts ? texts['Email*']!.trim() : elsewhere.email;
  expect(getRequests(`PATCH ${PATCH}`)[0]!.body).toEqual({
    ...elsewhere,
    email,
    username: email,
    password: PASSWORD,
    currentPassword: PASSWORD,
    ...changes,
  });
});

test('nothing is saved as long as it is unknown what another device has saved', async () => {
  const { answers, getRequests } = await open();
  await fill({ Phone: '2125550199', ...NEW });
  answers[ME] = { status: 500 };
  await confirm(PASSWORD);
  await screen.findByText('Something went wrong, please try again');
  expect(getRequests('* /api/legacy/**')).toEqual([]);
});

test('the fields take no input while they are being saved', async () => {
  const saving = createDeferred();
  await open({ [`PATCH ${PATCH}`]: () => saving.promise.then(() => ({ body: MEMBER })) });
  await fill({ Phone: '2125550199' });
  const field = screen.getByLabelText('Phone');
  await confirm(PASSWORD);
  await userEvent.type(field, '5');
  expect(field).toHaveDisplayValue('2125550199');
  saving.resolve();
  await waitFor(() => expect(getCurrentRouteData()?.name).toBe('AccountScreen'));
});

test('what was changed on another device is shown', async () => {
  const { answers, logIn, renderScreen } = openAccounts();
  await logIn();
  answers[ME] = { body: { ...MEMBER, name: 'Sam Lee' } };
  await renderScreen(EditAccountScreen);
  await waitFor(() => expect(screen.getByLabelText('First Name*')).toHaveDisplayValue('Sam'));
  expect(getSubmit()).toBeDisabled();
});

test('a guest whom a link leads here logs in first, and finds the account’s details', async () => {
  await openAccounts().renderScreen(EditAccountScreen);
  expect(screen.queryByLabelText('First Name*')).toBeNull();
  await press('LOG IN / CREATE ACCOUNT');
  await fill({ Email: MEMBER.email, Password: PASSWORD });
  await press('LOG IN');
  expect(await screen.findByLabelText('First Name*')).toHaveDisplayValue('Robin');
});
