import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType, ReactNode } from 'react';
import { HiTouch } from './HiTouch';
import { MKText } from './MKText';
import { OpTouch } from './OpTouch';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

type Touchable = ComponentType<{ onPress: () => void; children: ReactNode }>;

/** Taps at these milliseconds, each time with a new handler, and returns those that counted. */
async function tapAt(Touchable: Touchable, moments: number[], props: object) {
  const counted: number[] = [];
  const draw = (moment: number) => (
    <Touchable {...props} onPress={() => counted.push(moment)}>
      <MKText text="Order" />
    </Touchable>
  );
  await render(draw(-1));
  let now = 0;
  for (const moment of moments) {
    await screen.rerender(draw(moment));
    jest.advanceTimersByTime(moment - now);
    now = moment;
    await fireEvent.press(screen.getByRole('button', { name: 'Order' }));
  }
  return counted;
}

test.each<[string, Touchable, number[], object, number[]]>([
  ['a dropped tap starts the wait again', OpTouch, [0, 300, 700, 1400], {}, [0, 1400]],
  ['every tap counts when told so', OpTouch, [0, 10, 20], { shouldDebounce: false }, [0, 10, 20]],
  ['rows wait less', HiTouch, [0, 200, 550], {}, [0, 550]],
])('%s', async (_, Touchable, moments, props, expected) => {
  expect(await tapAt(Touchable, moments, props)).toEqual(expected);
});

test('the second tap of two does nothing to what the first has brought under the finger', async () => {
  const counted: string[] = [];
  const tap = (name: string, timestamp: number, pageY = 600) =>
    fireEvent.press(screen.getByRole('button', { name }), { nativeEvent: { timestamp, pageX: 90, pageY } });
  await render(
    <>
      <OpTouch accessibilityLabel="Tile" onPress={() => counted.push('tile')} />
      <OpTouch accessibilityLabel="Buy" onPress={() => counted.push('buy')} />
      <OpTouch accessibilityLabel="Back" onPress={() => counted.push('back')} />
    </>,
  );

  await tap('Tile', 1000);
  await tap('Buy', 1200);
  expect(counted).toEqual(['tile']);
  await tap('Back', 1300, 20);
  await tap('Buy', 1400);
  expect(counted).toEqual(['tile', 'back', 'buy']);
});
