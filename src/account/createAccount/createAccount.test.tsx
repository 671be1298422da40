import { act, screen, waitFor } from '@testing-library/react-native';

import { getCurrentRouteData, rootNavigationRef } from '@/navigation/rootNavigation';
import { MEMBER } from '@/testing/openApp';
import { logBranchEvent } from '@/testing/platform/deepLinks';
import { createDeferred } from '@/testing/promises';

import { openAccounts } from '../testing/openAccounts';
import { fill, press } from '../testing/user';
import { CreateAccountScreen } from './CreateAccountScreen';

const FORM = {
  'First Name*': 'Ann ',
  'Last Name*': 'Featherstonehaugh-Lee',
  'Email*': 'ann.lee.who.has.a.long.address@shop.example ',
  'Password*': ' Secret-12 and much more than forty letters ',
  'Confirm Password*': ' Secret-12 and much more than forty letters ',
};

const getRegister = () => screen.getByRole('button', { name: 'REGISTER' });

const EMAIL = FORM['Email*'].trim();
const PASSWORD = FORM['Password*'];

test('a new account signs in, and leads back to what the shopper was doing', async () => {
  const onLoginOrCreateAccount = jest.fn();
  const { renderScreen, store, getRequests } = openAccounts();
  await renderScreen(CreateAccountScreen, { renderedByScreen: 'CART', onLoginOrCreateAccount });
  await fill(FORM);
  await press('REGISTER');

  await waitFor(() => expect(onLoginOrCreateAccount).toHaveBeenCalledTimes(1));
  expect(getCurrentRouteData()?.name).toBe('AccountScreen');
  expect(getRequests('POST /account/v1/users')[0]!.body).toMatchObject({
    firstName: 'Ann',
    name: 'Ann Featherstonehaugh-Lee',
    email: EMAIL,
    password: PASSWORD,
  });
  expect(store.getState().auth).toMatchObject({ email: EMAIL, password: PASSWORD });
  await waitFor(() => expect(logBranchEvent).toHaveBeenCalled());
  expect(logBranchEvent.mock.calls[0]).toMatchObject([{ eventName: 'CompleteRegistration' }]);
});

test('a registration is reported while the bag is still on its way', async () => {
  logBranchEvent.mockClear();
  const { renderScreen } = openAccounts({ '* /commerce/**': () => new Promise(() => undefined) });
  await renderScreen(CreateAccountScreen);
  await fill(FORM);
  await press('REGISTER');
  await waitFor(() => expect(logBranchEvent).toHaveBeenCalled());
});

test('a taken address is told, and everything that was typed stays', async () => {
  const { renderScreen, store } = openAccounts();
  await renderScreen(CreateAccountScreen);
  await fill({ ...FORM, 'Email*': MEMBER.email });
  await press('REGISTER');

  await screen.findByText('An account with this email address already exists.');
  expect(screen.getByLabelText('Confirm Password*')).toHaveDisplayValue(PASSWORD);
  expect(getRegister()).toBeEnabled();
  expect(store.getState().user.ovcProfile.registered).toBeUndefined();
});

test('the form can neither be changed nor left while the registration is being sent', async () => {
  const { promise, resolve } = createDeferred();
  const refuse = () => promise.then(() => ({ status: 500 }));
  await openAccounts({ 'POST /account/v1/users': refuse }).renderScreen(CreateAccountScreen);
  await fill(FORM);
  await press('REGISTER');
  expect(screen.queryByLabelText('Email*')).toBeNull();
  await act(() => rootNavigationRef.goBack());
  await act(async () => resolve());
  expect(await screen.findByLabelText('Email*')).toBeOnTheScreen();
});

test('whoever registers once more, since the answer was lost, is signed in', async () => {
  const { renderScreen, setPassword, store } = openAccounts();
  setPassword(PASSWORD);
  await renderScreen(CreateAccountScreen);
  await fill({ ...FORM, 'Email*': MEMBER.email });
  await press('REGISTER');
  await waitFor(() => expect(getCurrentRouteData()?.name).toBe('AccountScreen'));
  expect(store.getState().auth).toMatchObject({ email: MEMBER.email, password: PASSWORD });
});

test.each([
  ['Password*', 'secretsecret', /at least 8 characters/],
  ['Password*', 'Secret-13', 'Passwords do not match'],
  ['Email*', 'ann@shop', 'Please enter a valid email address'],
])('%s changed to %s is objected to', async (label, text, objection) => {
  await openAccounts().renderScreen(CreateAccountScreen);
  await fill(FORM);
  expect(getRegister()).toBeEnabled();
  await fill({ [label]: text });
  expect(getRegister()).toBeDisabled();
  expect(screen.getByText(objection)).toBeOnTheScreen();
});

test('two equal passwords that are too weak match, and register nobody', async () => {
  await openAccounts().renderScreen(CreateAccountScreen);
  await fill({ ...FORM, 'Password*': 'secretsecret', 'Confirm Password*': 'secretsecret' });
  expect(screen.getAllByRole('alert')).toHaveLength(1);
  expect(screen.getByText(/at least 8 characters/)).toBeOnTheScreen();
  expect(getRegister()).toBeDisabled();
});
