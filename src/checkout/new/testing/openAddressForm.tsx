import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openCheckout } from '@/checkout/testing/openCheckout';
import { openNewCheckout } from '@/navigation/navigateToCheckout';
import { settings } from '@/platform/settings';
import type { Answers } from '@/testing/openApp';
import { press, renderScreens } from '@/testing/renderScreens';
import type { Answer, Request } from '@/testing/stubPlatform';

import { NewCheckoutStackNavigator } from '../NewCheckoutStackNavigator';
import { useCheckoutStore } from '../store/useCheckoutStore';

export const COUNTRY = 'GET /settings/v1/countries/US';
export const SUGGEST = `POST ${settings.GOOGLE_PLACES_URL}/v1/places:autocomplete`;
export const DETAILS = `GET ${settings.GOOGLE_PLACES_URL}/v1/places/*`;

export const SETTINGS: Answers = {
  [COUNTRY]: { body: { code: 'US', name: 'United States', platformId: 216, continentId: 5 } },
  [`${COUNTRY}/states`]: { body: [{ id: 33, countryId: 216, code: 'NY', name: 'New York' }] },
};

export const suggest = (...labels: string[]): Answer => ({
  body: { suggestions: labels.map(text => ({ placePrediction: { placeId: text, text: { text } } })) },
});
export const describePlace = (country = 'US'): Answer => {
  const part = (type: string, longText: string, shortText = longText) => ({
    longText,
    shortText,
    types: [type],
  });
  return {
    body: {
      addressComponents: [
        part('locality', 'Albany'),
        part('administrative_area_level_1', 'New York', 'NY'),
        part('country', country),
        part('postal_code', '12207'),
      ],
    },
  };
};

export const checkout = () => useCheckoutStore.getState();

export async function open({ answers = {}, ...options }: Parameters<typeof openCheckout>[0] = {}) {
  const app = openCheckout({ answers: { ...SETTINGS, ...answers }, ...options });
  await renderScreens({ CartScreen: () => null, NewCheckoutStackNavigator });
  await act(() => openNewCheckout('CheckoutRootScreen'));
  await waitFor(() => expect(checkout().isLoading).toBe(false));
  await press('1. SHIPPING ADDRESS');
  return app;
}
export const openAsGuest = (answers?: Answers) => open({ isMember: false, cards: [], answers });

export const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
export const read = (label: string) => screen.getByLabelText(label).props.value;
export const getStreet = () => screen.getByRole('button', { name: /^Street Address\*/ });
export const readStreet = () => getStreet().props.accessibilityLabel;

export async function lookUp(text: string) {
  if (!screen.queryByTestId('autofill-modal-input')) await fireEvent.press(getStreet());
  await fireEvent.changeText(screen.getByTestId('autofill-modal-input'), text);
  await act(() => jest.advanceTimersByTime(350));
}

export async function fillIn() {
  await type('First Name*', 'Ann ');
  await type('Last Name*', 'Lee');
  await lookUp('1 Main');
  await press('1 Main St, Albany');
  await waitFor(() => expect(read('City*')).toBe('Albany'));
  await type('Email*', 'ann@mirelka.example ');
  await type('Phone*', '(555) 010-0100');
}

/** Holds the answers back until the test lets them go, in any order. */
export function hold(makeAnswer: (request: Request) => Answer) {
  const release = new Map<string, () => void>();
  const respond = (request: Request) =>
    new Promise<Answer>(resolve => {
      const { input = request.path.split('/').at(-1) } = (request.body ?? {}) as { input?: string };
      release.set(decodeURIComponent(input!.split('?')[0]!), () => resolve(makeAnswer(request)));
    });
  return { respond, release: (key: string) => act(async () => release.get(key)!()) };
}

export const PLACES: Answers = { [SUGGEST]: suggest('1 Main St, Albany'), [DETAILS]: describePlace() };
