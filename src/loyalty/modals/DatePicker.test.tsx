/*
 * Scrolls the wheels of the date picker, presses "Done" and compares the confirmed date. The clock
 * stands at noon on 15 March 2024, which decides what counts as still to come. Turns are applied
 * one after another, and each may move the other wheels.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { DatePicker } from './DatePicker';

/**
 * Has to equal the height of a row in the wheel, since the offset selects the index: 120 is row 3.
 */
const ROW_HEIGHT = 40;

async function pick(date: Date | undefined, turns: [wheel: number, index: number][]) {
  const onConfirm = jest.fn<void, [Date]>();
  const draw = (isVisible: boolean) => (
    <DatePicker date={date} isVisible={isVisible} onCancel={jest.fn()} onConfirm={onConfirm} />
  );
  await render(draw(false));
  // The picker takes over `date` when it becomes visible, so it is drawn hidden first.
  await screen.rerender(draw(true));
  for (const [wheel, index] of turns) {
    const contentOffset = { x: 0, y: index * ROW_HEIGHT };
    await fireEvent.scroll(screen.getAllByTestId('wheel')[wheel]!, { nativeEvent: { contentOffset } });
    await act(() => jest.advanceTimersByTime(200));
  }
  await fireEvent.press(screen.getByText('Done'));
  return onConfirm.mock.calls[0]![0].toDateString();
}

beforeEach(() => void jest.useFakeTimers({ now: new Date(2024, 2, 15, 12) }));
afterEach(() => void jest.useRealTimers());

const [MONTH, DAY, YEAR] = [0, 1, 2];
/**
 * Has to start at the picker's first year: 1990 is row 94.
 */
const toIndex = (year: number) => year - 1896;

test.each<[string, Date | undefined, [number, number][], string]>([
  ['today, to begin with', undefined, [], 'Fri Mar 15 2024'],
  ['the day that was chosen before', new Date(2000, 1, 29), [], 'Tue Feb 29 2000'],
  [
    'a day that the wheels are turned to',
    undefined,
    [
      [YEAR, toIndex(1990)],
      [MONTH, 3],
      [DAY, 11],
    ],
    'Thu Apr 12 1990',
  ],
  [
    'a day that is still to come in the year before',
    undefined,
    [
      [MONTH, 11],
      [DAY, 30],
    ],
    'Sun Dec 31 2023',
  ],
  ['no day after today', new Date(2023, 11, 31), [[YEAR, toIndex(2024)]], 'Sun Dec 31 2023'],
  [
    '29 February in the last leap year',
    new Date(2023, 0, 15),
    [
      [MONTH, 1],
      [DAY, 28],
    ],
    'Sat Feb 29 2020',
  ],
  ['the last day of a shorter month', new Date(2000, 4, 31), [[MONTH, 3]], 'Sun Apr 30 2000'],
])('the picker gives %s', async (_, date, turns, expected) => {
  expect(await pick(date, turns)).toBe(expected);
});
