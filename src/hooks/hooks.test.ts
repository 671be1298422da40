import { act, renderHook } from '@testing-library/react-native';

import { useIsAtRest, useTimeout } from './timers';
import { useToggle } from './useToggle';
import { useFnAfterValueBecomesTruthy, useFnAfterValueHasChanged } from './valueChanges';

/** Renders the hook once for each value and tells in which renders it ran the operation. */
async function findRuns(useHook: (value: unknown, run: () => void) => void, values: unknown[]) {
  const runs: number[] = [];
  let drawing = 0;
  const { rerender } = await renderHook((value: unknown) => useHook(value, () => runs.push(drawing)), {
    initialProps: values[0],
  });
  for (drawing = 1; drawing < values.length; drawing += 1) await rerender(values[drawing]);
  return runs;
}

test('every change counts, also two in a row', async () => {
  expect(await findRuns(useFnAfterValueHasChanged, ['a', 'a', 'b', 'c', 'c'])).toEqual([2, 3]);
});

test('only turning true counts, not starting true', async () => {
  expect(await findRuns(useFnAfterValueBecomesTruthy, [true, true, false, 1, 2, '', 'x'])).toEqual([3, 6]);
});

test('a toggle flips for a press event and obeys a boolean', async () => {
  const { result } = await renderHook(() => useToggle());
  const [, toggle] = result.current;
  await act(() => toggle({ nativeEvent: {} }));
  expect(result.current[0]).toBe(true);
  await act(() => toggle(true));
  expect(result.current[0]).toBe(true);
  expect(result.current[1]).toBe(toggle);
});

test('a timeout runs once, not after it was cancelled or its screen is gone', async () => {
  jest.useFakeTimers();
  const run = jest.fn();
  const first = await renderHook(() => useTimeout(run, 100));
  await act(() => jest.advanceTimersByTime(100));
  expect(run).toHaveBeenCalledTimes(1);

  const second = await renderHook(() => useTimeout(run, 100));
  second.result.current();
  await first.unmount();
  await act(() => jest.advanceTimersByTime(100));
  expect(run).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test('rows are at rest again a moment after some have gone, and all the time when some come', async () => {
  jest.useFakeTimers();
  const { result, rerender } = await renderHook(useIsAtRest, { initialProps: 2 });
  const isAtRestWith = async (count: number) => {
    await rerender(count);
    return result.current;
  };
  expect([await isAtRestWith(3), await isAtRestWith(2)]).toEqual([true, false]);
  await act(() => jest.advanceTimersByTime(200));
  expect(result.current).toBe(false);
  await act(() => jest.advanceTimersByTime(100));
  expect(result.current).toBe(true);
  jest.useRealTimers();
});
