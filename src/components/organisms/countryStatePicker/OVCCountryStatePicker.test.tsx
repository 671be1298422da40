import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';

import { useOVCStatesAndCountries } from '@/ovcConfig/hooks';
import type { OVCCountrySettings, OVCState } from '@/ovcConfig/requests';

import { itemIsCity, itemIsCountry, itemIsCountrySettingsRes, itemIsOVCState } from './addressValues';
import { OVCCountryStatePicker } from './OVCCountryStatePicker';
import type { OVCCountryStatePickerProps } from './OVCCountryStatePicker';

jest.mock('@/ovcConfig/hooks');

const COUNTRY = { code: 'US', name: 'United States', platformId: 216, continentId: 5 } as OVCCountrySettings;
const makeState = (code: string, countryId = 216): OVCState => ({
  id: 1,
  countryId,
  code,
  name: `State of ${code}`,
});
const [ALASKA, TEXAS, UTAH] = ['AK', 'TX', 'UT'].map(code => makeState(code)) as [
  OVCState,
  OVCState,
  OVCState,
];

const entry = <Data,>(data?: Data) => ({ US: { isLoading: false, error: '' as const, data } });
const keep = (country?: OVCCountrySettings, states?: OVCState[]) =>
  jest
    .mocked(useOVCStatesAndCountries)
    .mockReturnValue({ cachedCountries: entry(country), cachedStates: entry(states) });

const handlers = { onClose: jest.fn(), onDoneCountry: jest.fn(), onDoneState: jest.fn() };
const draw = (props: Partial<OVCCountryStatePickerProps> = {}) => (
  <OVCCountryStatePicker
    activePicker="STATE"
    externallySelectedCountry={COUNTRY}
    isVisible
    {...handlers}
    {...props}
  />
);
const press = (name: string) => userEvent.setup().press(screen.getByRole('button', { name }));
const turnTo = (index: number) =>
  fireEvent.scroll(screen.getByTestId('wheel'), { nativeEvent: { contentOffset: { x: 0, y: index * 40 } } });

beforeEach(() => {
  jest.clearAllMocks();
  keep(COUNTRY, [makeState('ON', 36), ALASKA, TEXAS, UTAH]);
});

test.each([
  ['on which the wheel opens, that of the form', undefined, TEXAS],
  ['that it was turned to', 2, UTAH],
])('Done hands over the state %s', async (_, turnedTo, state) => {
  await render(draw({ externallySelectedState: TEXAS }));
  if (turnedTo) await turnTo(turnedTo);
  await press('Done');
  expect(handlers.onDoneState.mock.calls).toEqual([[state]]);
  expect(handlers.onClose).toHaveBeenCalledTimes(1);
});

test('a wheel that was turned and cancelled opens on the state of the form again', async () => {
  await render(draw({ externallySelectedState: TEXAS }));
  await turnTo(0);
  await press('Cancel');
  await screen.rerender(draw({ externallySelectedState: TEXAS, isVisible: false }));
  await screen.rerender(draw({ externallySelectedState: TEXAS }));
  await press('Done');
  expect(handlers.onDoneState.mock.calls).toEqual([[TEXAS]]);
});

test('the country is the one that the shop sells to', async () => {
  await render(draw({ activePicker: 'COUNTRY', externallySelectedCountry: undefined }));
  await press('Done');
  expect(handlers.onDoneCountry).toHaveBeenCalledWith(COUNTRY);
  expect(handlers.onDoneState).not.toHaveBeenCalled();
});

test.each<[string, () => unknown, Partial<OVCCountryStatePickerProps>]>([
  ['settings of the country', () => keep(), { activePicker: 'COUNTRY' }],
  ['states', () => keep(COUNTRY), {}],
  ['country in the form', () => undefined, { externallySelectedCountry: undefined }],
])('without %s there is no wheel', async (_, arrange, props) => {
  arrange();
  await render(draw(props));
  expect(screen.queryByTestId('wheel')).toBeNull();
});

test.each([
  ['a text', 'US', []],
  ['nothing', undefined, []],
  ['a state', TEXAS, ['state']],
  ['country settings', COUNTRY, ['settings']],
  ['a city', { id: 1, name: 'Austin', stateId: 2, countryId: 216 }, ['city']],
  ['the country of a saved address', { alpha2Code: 'US', continentId: 5 }, ['settings', 'country']],
])('%s is told apart', (_, value, kinds) => {
  const tests = {
    state: itemIsOVCState,
    settings: itemIsCountrySettingsRes,
    city: itemIsCity,
    country: itemIsCountry,
  };
  expect(Object.entries(tests).flatMap(([kind, test]) => (test(value) ? [kind] : []))).toEqual(kinds);
});
