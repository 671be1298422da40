/*
 * Runs animated boxes on fake timers and reads their style at chosen moments, for transitions,
 * reduced motion and keyframes.
 */
import { act, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, View } from 'react-native';
import type { makeAnimatable as MakeAnimatable } from './makeAnimatable';

/**
 * The spy must be in place before the module loads, because the module subscribes as it loads.
 * That is why the import above is of a type only and the module is required afterwards.
 */
const listen = jest.spyOn(AccessibilityInfo, 'addEventListener');
const { makeAnimatable } = jest.requireActual<{ makeAnimatable: typeof MakeAnimatable }>('./makeAnimatable');
const Box = makeAnimatable(View);
/**
 * The listener that the module registered. Calling it switches the module's own flag, as the
 * system would.
 */
const [, setIsMotionReduced] = listen.mock.calls[0] as unknown as [string, (isReduced: boolean) => void];

const TRANSITION = ['opacity', 'translateY'] as const;
const draw = (opacity: number, translateY: number) => (
  <Box
    duration={100}
    style={{ opacity, transform: [{ translateY }] }}
    testID="box"
    transition={TRANSITION}
    useNativeDriver={false}
  />
);
const box = () => screen.getByTestId('box');

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a change glides, and a later one takes over', async () => {
  await render(draw(0, 50));
  expect(box()).toHaveStyle({ opacity: 0, transform: [{ translateY: 50 }] });

  await screen.rerender(draw(1, 0));
  // No time has passed yet, so the box still shows its old value.
  expect(box()).toHaveStyle({ opacity: 0 });
  await act(() => jest.advanceTimersByTime(50));
  expect(box().props.style.opacity).toBeGreaterThan(0);
  expect(box().props.style.opacity).toBeLessThan(1);

  // Interrupts the glide halfway, at 50 of 100 ms. The 150 ms that follow outlast the new one.
  await screen.rerender(draw(0, 50));
  await act(() => jest.advanceTimersByTime(150));
  expect(box()).toHaveStyle({ opacity: 0, transform: [{ translateY: 50 }] });
});

test('a change is there at once for those who ask for less motion', async () => {
  setIsMotionReduced(true);
  await render(draw(0, 50));
  await screen.rerender(draw(1, 0));
  await act(() => jest.advanceTimersByTime(1));
  expect(box()).toHaveStyle({ opacity: 1, transform: [{ translateY: 0 }] });
  // The flag belongs to the module, so it would stay set for later tests.
  setIsMotionReduced(false);
});

const SHRINK = { 0: { scale: 1 }, 1: { scale: 0.5 } };

test('keyframes play while they are given', async () => {
  await render(<Box animation={SHRINK} duration={100} testID="box" useNativeDriver={false} />);
  await act(() => jest.advanceTimersByTime(150));
  expect(box()).toHaveStyle({ transform: [{ scale: 0.5 }] });

  await screen.rerender(<Box testID="box" useNativeDriver={false} />);
  expect(box()).not.toHaveStyle({ transform: [{ scale: 0.5 }] });
});
