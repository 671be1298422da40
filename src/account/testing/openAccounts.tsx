import {
  createNavigatorFactory,
  NavigationContainer,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { render } from '@testing-library/react-native';
import type { ComponentType, ReactNode } from 'react';

import { emptyBagData } from '@/bag/slice';
import { MKAlertModal } from '@/components/organisms/alert/MKAlertModal';
import { rootNavigationRef } from '@/navigation/rootNavigation';
import { AppProviders, GUEST, MEMBER, openApp } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';
import type { Answer } from '@/testing/stubPlatform';

import { doLogin } from '../login/doLogin';

function PlainNavigator({ children }: { children: ReactNode }) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, { children });
  const { key } = state.routes[state.index]!;
  return <NavigationContent>{descriptors[key]!.render()}</NavigationContent>;
}

/** Shows the top route of a stack and nothing else: no header, no motion that a test would wait for. */
const PlainStack = createNavigatorFactory(PlainNavigator)();

export const PASSWORD = 'Sneakers-1';

const refuse = (message: string): Answer => ({ status: 400, body: { errors: [{ code: 400, message }] } });

/** A guest's app against a platform where the member has an account. `answers` win over it. */
export function openAccounts(answers: Answers = {}) {
  const passwords: Record<string, string> = { [MEMBER.email]: PASSWORD };

  const app = openApp({
    '* /**': { body: {} },
    '* /commerce/**': { body: emptyBagData },
    'POST /authentication/v1/*': ({ body }) => {
      const { grantType, username, password } = body as Record<string, string>;
      return grantType === 'password' && passwords[username!] !== password
        ? refuse('invalid username or password')
        : { body: { accessToken: 't', expiresIn: 3600 } };
    },
    'GET /account/v1/users/me': { body: MEMBER },
    'POST /account/v1/users': ({ body }) => {
      const { email, name, password } = body as Record<string, string>;
      if (passwords[email!]) return { status: 409 };
      passwords[email!] = password!;
      return { body: { ...MEMBER, email, name } };
    },
    'POST /account/v1/guestusers': { body: { ...GUEST, id: 8 } },
    ...answers,
  });

  return {
    ...app,
    /** On another device. */
    setPassword: (password: string) => void (passwords[MEMBER.email] = password),
    logIn: () => app.store.dispatch(doLogin({ email: MEMBER.email, password: PASSWORD })),

    /** Shows a screen that was come to from the account tab. */
    async renderScreen(Screen: ComponentType, params: object = {}) {
      const home = { name: 'AccountScreen' };
      await render(
        <AppProviders>
          <NavigationContainer
            initialState={{ index: 1, routes: [home, { name: 'Screen', params }] }}
            ref={rootNavigationRef}>
            <PlainStack.Navigator>
              {['AccountScreen', 'HomeScreen', 'HomeTabs', 'CreateAccountScreen', 'WebViewScreen'].map(
                name => (
                  <PlainStack.Screen key={name} name={name}>
                    {() => null}
                  </PlainStack.Screen>
                ),
              )}
              <PlainStack.Screen component={Screen} name="Screen" />
            </PlainStack.Navigator>
          </NavigationContainer>
          <MKAlertModal />
        </AppProviders>,
      );
    },
  };
}
