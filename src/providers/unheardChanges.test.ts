import { ACCOUNT, FORM, start } from './testing/startSession';
import type { Answers } from './testing/startSession';

/** A platform that changes the login and loses its answer. It takes the new one from then on. */
const changeUnheard = (isTaken: (login: Record<string, unknown>) => boolean): Answers => ({
  'POST /api/legacy/v1/account/password/change': 'no answer',
  'PATCH /api/legacy/v1/users/*': 'no answer',
  'POST /authentication/v1/tokens': login =>
    isTaken(login) ? { body: { accessToken: 'new', expiresIn: 3600 } } : { status: 400 },
});

test.each([
  [
    'password',
    'doPostNewPassword',
    [{ username: FORM.email, newPassword: 'x', userId: 1 }],
    { password: 'x' },
  ],
  [
    'e-mail',
    'doPatchRegisteredUserProfile',
    [1, { email: 'new@b.c', name: FORM.name }],
    { email: 'new@b.c' },
  ],
])('a changed %s counts although its answer is lost', async (_, operation, args, changed) => {
  const login = { email: FORM.email, password: FORM.password, ...changed };
  const { run, signUp, change, getState } = await start();
  await run('doPostGuestUser');
  await signUp();
  change(changeUnheard(({ username, password }) => username === login.email && password === login.password));
  await run(operation, ...args);
  expect(getState().auth).toMatchObject(login);
  expect(getState().user.ovcProfile).toMatchObject({ isLoading: false, registered: { email: login.email } });
});

test.each([FORM.password, 'second'])(
  'a later start finds out that %s is the password, after a change that nothing has answered',
  async password => {
    const { run, signUp, change, restart } = await start();
    await run('doPostGuestUser');
    await signUp();
    change({
      'POST /api/legacy/v1/account/password/change': 'no answer',
      'POST /authentication/v1/tokens': 'no answer',
    });
    const passwords = { oldPassword: FORM.password, newPassword: 'second' };
    await expect(
      run('doPostNewPassword', { username: FORM.email, ...passwords, userId: 1 }),
    ).rejects.toThrow();

    const next = await restart();
    next.change(changeUnheard(login => login.password === password));
    await next.run('doFetchBagDetails');
    expect(next.getState().auth).toMatchObject({ email: FORM.email, password, isExpired: false });
    expect(next.getState().user.ovcProfile.registered).toEqual(ACCOUNT);
  },
);
