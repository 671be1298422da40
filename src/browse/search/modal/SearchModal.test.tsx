import { act, fireEvent, screen } from '@testing-library/react-native';

import { openApp } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';
import { loggedCalls } from '@/testing/platform/analytics';
import { findOpenScreen, press, renderScreens } from '@/testing/renderScreens';

import { doToggleSearchModalVisibility } from '../slice';
import { SearchModal } from './SearchModal';

const SUGGESTIONS = 'GET /commerce/v1/search/suggestions';
const words = (...texts: string[]) => ({ body: texts.map(suggestion => ({ suggestion })) });

async function open(answers: Answers = {}) {
  const { store, getRequests } = openApp(answers);
  await renderScreens({ HomeScreen: SearchModal });
  await act(() => void store.dispatch(doToggleSearchModalVisibility()));
  return { store, getTerms: () => getRequests().map(({ query }) => query.query) };
}

const type = (text: string) => fireEvent.changeText(screen.getByTestId('search-input'), text);
const pause = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const submit = () => fireEvent(screen.getByTestId('search-input'), 'submitEditing');

test('suggestions come once the shopper pauses, each word once, and lead to their results', async () => {
  const { store, getTerms } = await open({ [SUGGESTIONS]: words('Jordan 1', 'JORDAN 1', 'Jordan 4') });
  await screen.findByText('Yeezy');
  await type('jo');
  await pause(400);
  await type('jor');
  await pause(200);
  await type('jord ');
  await pause(400);
  await screen.findByText('Jordan 4');
  expect(screen.queryByText('JORDAN 1')).toBeNull();
  expect(getTerms()).toEqual(['jord ']);

  await press('Jordan 1');
  expect(await findOpenScreen()).toEqual(['SearchResultsScreen', { searchKeyword: 'Jordan 1' }]);
  expect(store.getState().search.isModalVisible).toBe(false);
  await act(async () => undefined);
  const logged = Object.fromEntries(loggedCalls.logEvent.mock.calls as [string, object][]);
  expect(logged.Search_Input_Query).toMatchObject({ Search_Term: 'jord_' });
});

test('a text that got short asks for nothing any more', async () => {
  const { getTerms } = await open({ [SUGGESTIONS]: words('Jordan 1') });
  await type('jor');
  await type('  jo');
  await pause(1000);
  expect(getTerms()).toEqual([]);
  await screen.findByText('Yeezy');
});

test.each(['constructor', '50% "off"', '鞋', '😀'.repeat(500), ' '])(
  '%#: any text can be searched for',
  async text => {
    await open({ [SUGGESTIONS]: words() });
    await submit();
    expect(await findOpenScreen()).toEqual(['HomeScreen', undefined]);
    await type(text);
    await submit();
    expect(await findOpenScreen()).toEqual(['SearchResultsScreen', { searchKeyword: text }]);
  },
);

test('without suggestions the results can be seen all the same; a failure is told', async () => {
  const answers: Answers = { [SUGGESTIONS]: { status: 500 } };
  await open(answers);
  await type('zzz');
  await pause(400);
  await screen.findByText(/went wrong while trying to fetch suggestions/);
  let answer = () => {};
  answers[SUGGESTIONS] = () => new Promise(resolve => (answer = () => resolve(words())));
  await type('zzzz');
  await pause(400);
  screen.getByText('Searching');
  await act(async () => answer());
  await press('View Search Results');
  expect(await findOpenScreen()).toEqual(['SearchResultsScreen', { searchKeyword: 'zzzz' }]);
});
