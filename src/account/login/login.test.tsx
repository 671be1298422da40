import { act, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';

import { doFetchBagDetailsSuccess, emptyBagData } from '@/bag/slice';
import { postCheckout } from '@/checkout/services/orderRequests';
import { getCurrentRouteData } from '@/navigation/rootNavigation';
import * as hashing from '@/platform/hashing';
import { doReplaceGuest } from '@/session/operations/guest';
import { GUEST, MEMBER } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';
import { loggedCalls } from '@/testing/platform/analytics';
import { createDeferred, flushPromises } from '@/testing/promises';

import { openAccounts, PASSWORD } from '../testing/openAccounts';
import { fill, press } from '../testing/user';
import { doLogin } from './doLogin';
import { LoginModal } from './LoginModal';
import type { LoginModalProps } from './LoginModal';

const WRONG = { email: MEMBER.email, password: 'Slippers-1' };
const BAG_MERGE = '/commerce/v1/bags/member-bag/merge/guest-bag';
const ERROR_BODY = { status: 201, body: { status: 'Error' } };

afterEach(() => jest.restoreAllMocks());

describe('doLogin', () => {
  test('takes the guest’s bag and favourites along', async () => {
    const { store, logIn, getRequests } = openAccounts();
    await logIn();
    expect(store.getState().user.ovcProfile).toEqual({ isLoading: false, registered: MEMBER });
    await waitFor(() => expect(getRequests('POST /commerce/**')).toHaveLength(2));
    // They are sent at the same time.
    const merges = getRequests('POST /commerce/**').map(({ path }) => path);
    expect(merges.sort()).toEqual([BAG_MERGE, '/commerce/v1/wishlists/member-wishlist/merge/guest-wishlist']);
  });

  test.each([
    ['a wrong password', WRONG, {}],
    ['a lost network', undefined, { 'GET /account/v1/users/me': 'no answer' as const }],
    ['a failure that looks like a success', undefined, { 'GET /account/v1/users/me': ERROR_BODY }],
  ])('leaves the guest and the bag as they were after %s', async (_, login, answers) => {
    const { store, getRequests } = openAccounts(answers);
    store.dispatch(doFetchBagDetailsSuccess({ ...emptyBagData, count: 3 }));
    const credentials = login ?? { email: MEMBER.email, password: PASSWORD };
    await expect(store.dispatch(doLogin(credentials))).rejects.toThrow();

    const { auth, bag, user } = store.getState();
    expect(auth).toMatchObject({ email: '', password: '', isExpired: false });
    expect(user.ovcProfile).toMatchObject({ isLoading: false, guest: GUEST });
    expect(bag.data?.count).toBe(3);
    expect(getRequests('POST /commerce/**')).toHaveLength(0);
  });

  test('has a token of its own while the guest is being replaced', async () => {
    const { store, logIn, answers, getRequests } = openAccounts();
    answers['POST /authentication/v1/tokens'] = async () => {
      await store.dispatch(doReplaceGuest());
      return { body: { accessToken: 'member', expiresIn: 3600 } };
    };
    await logIn();
    const getToken = (pattern: string) => getRequests(pattern)[0]!.headers.Authorization;
    expect(getToken('GET /account/v1/users/me')).toBe('Bearer member');
    expect(getToken('POST /account/v1/guestusers')).toBe('Bearer t');
    expect(store.getState().auth).toMatchObject({ email: MEMBER.email, password: PASSWORD });
  });

  test('lets a checkout wait for the guest’s bag, and bring it when that had failed', async () => {
    const { promise, resolve } = createDeferred();
    const { logIn, answers, getRequests } = openAccounts({
      [`POST ${BAG_MERGE}`]: () => promise.then(() => ({ status: 500 })),
    });
    await logIn();
    postCheckout({ bagIdOrItemList: MEMBER.bagId }).catch(() => undefined);
    await flushPromises();
    expect(getRequests('POST /checkout/v1/orders')).toHaveLength(0);
    resolve();
    await waitFor(() => expect(getRequests('POST /checkout/v1/orders')).toHaveLength(1));

    answers[`POST ${BAG_MERGE}`] = { body: {} };
    const attempts = getRequests(`POST ${BAG_MERGE}`).length;
    await postCheckout({ bagIdOrItemList: MEMBER.bagId }).catch(() => undefined);
    expect(getRequests(`POST ${BAG_MERGE}`)).toHaveLength(attempts + 1);
  });

  test('succeeds whatever fails after it, and shows the account’s own bag', async () => {
    jest.spyOn(hashing, 'sha256').mockRejectedValue(new Error('No hash'));
    loggedCalls.logEvent.mockClear();
    const { store, logIn } = openAccounts({
      [`POST ${BAG_MERGE}`]: { status: 500 },
      'GET /commerce/v1/bags/member-bag': { body: { ...emptyBagData, count: 2 } },
    });
    await logIn();
    expect(store.getState().user.ovcProfile).toEqual({ isLoading: false, registered: MEMBER });
    await waitFor(() => expect(store.getState().bag.data?.count).toBe(2));
    expect(loggedCalls.logEvent).toHaveBeenCalledWith('login', { method: 'OVC' });
  });
});

describe('the login modal', () => {
  async function open(answers?: Answers, props: Omit<Partial<LoginModalProps>, 'visible'> = {}) {
    const accounts = openAccounts(answers);
    function Host() {
      const [isVisible, setIsVisible] = useState(true);
      return <LoginModal {...props} onRequestClose={() => setIsVisible(false)} visible={isVisible} />;
    }
    await accounts.renderScreen(Host);
    return accounts;
  }
  const enter = (email: string, password: string) => fill({ Email: email, Password: password });

  test('tells a wrong password, keeps what was typed, and leads home from onboarding', async () => {
    const onLoginOrCreateAccount = jest.fn();
    await open({}, { renderedByScreen: 'ONBOARDING', onLoginOrCreateAccount });
    await enter(`${MEMBER.email} `, WRONG.password);
    await press('LOG IN');
    await screen.findByText('Your email or password is incorrect');
    expect(screen.getByLabelText('Password')).toHaveDisplayValue(WRONG.password);
    expect(onLoginOrCreateAccount).not.toHaveBeenCalled();

    await enter(`${MEMBER.email} `, PASSWORD);
    await press('LOG IN');
    await waitFor(() => expect(onLoginOrCreateAccount).toHaveBeenCalledTimes(1));
    expect(getCurrentRouteData()?.name).toBe('HomeTabs');
  });

  test('closes while the guest’s bag is still on its way', async () => {
    await open({ [`POST ${BAG_MERGE}`]: () => new Promise(() => undefined) });
    await enter(MEMBER.email, PASSWORD);
    await press('LOG IN');
    await waitFor(() => expect(screen.queryByText('LOG IN')).toBeNull());
  });

  test('is busy until the login has ended, also when the guest is replaced meanwhile', async () => {
    const { promise, resolve } = createDeferred();
    const answer = () => promise.then(() => ({ body: MEMBER }));
    const { store } = await open({ 'GET /account/v1/users/me': answer });
    await enter(MEMBER.email, PASSWORD);
    await press('LOG IN');
    await act(() => store.dispatch(doReplaceGuest()));
    expect(screen.getByRole('button', { name: 'CREATE AN ACCOUNT' })).toBeDisabled();
    resolve();
    await waitFor(() => expect(screen.queryByText('CREATE AN ACCOUNT')).toBeNull());
  });

  test('does not blame the password for a lost network', async () => {
    await open({ 'POST /authentication/v1/tokens': 'no answer' });
    await enter(MEMBER.email, PASSWORD);
    await press('LOG IN');
    await screen.findByText(/check your connection/);
  });

  test.each([
    ['robin', {}, 'Please enter a valid email.', undefined],
    [MEMBER.email, {}, /Please check your email/, { username: MEMBER.email }],
    [MEMBER.email, { 'POST /legacy/v1/account/password/recover': ERROR_BODY }, /Unable to send/, {}],
  ])('answers "FORGOT?" for %s, %j', async (email, answers, text, body) => {
    const { getRequests } = await open(answers);
    await enter(email, PASSWORD);
    await press('FORGOT?');
    await screen.findAllByText(text);
    const sent = getRequests('POST /legacy/v1/account/password/recover')[0]?.body;
    if (body) expect(sent).toMatchObject(body);
    else expect(sent).toBeUndefined();
  });

  test.each([0, 2])('offers guests with %i things in the bag the way to checkout', async count => {
    const { store, renderScreen } = openAccounts();
    store.dispatch(doFetchBagDetailsSuccess({ ...emptyBagData, count }));
    await renderScreen(() => <LoginModal onRequestClose={jest.fn()} renderedByScreen="CART" visible />);
    expect(screen.queryAllByText('CONTINUE AS A GUEST')).toHaveLength(Math.min(count, 1));
  });
});
