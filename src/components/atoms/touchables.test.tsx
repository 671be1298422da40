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
  ['rows wait as well', HiTouch, [0, 300, 700, 1400], {}, [0, 1400]],
])('%s', async (_, Touchable, moments, props, expected) => {
  expect(await tapAt(Touchable, moments, props)).toEqual(expected);
});

let start = 0;
beforeEach(() => (start += 10_000));

/** "Save 0 100": a finger is on the button in that time. All buttons are at the same place, except at the "top". */
async function press(...presses: string[]) {
  for (const [name, begin, end, place] of presses.map(text => text.split(' '))) {
    await fireEvent.press(screen.getByRole('button', { name }), {
      nativeEvent: { identifier: 0, timestamp: start + Number(end), pageX: 90, pageY: place ? 20 : 600 },
      touchHistory: { touchBank: [{ startTimeStamp: start + Number(begin) }] },
    });
  }
}

test.each([
  ['the second press of two does nothing, however long both are', ['Save 0 300', 'Save 700 1000'], ['Save']],
  ['nor does it to what the first has brought there', ['Save 0 300', 'Pay 700 1000'], ['Save']],
  ['nor do those after it', ['Save 0 100', 'Pay 300 400', 'Pay 800 900'], ['Save']],
  [
    'a press counts after half a second',
    ['Save 0 100', 'Pay 600 700', 'Pay 1200 1300'],
    ['Save', 'Pay', 'Pay'],
  ],
  ['a press elsewhere counts at once', ['Save 0 100', 'Pay 250 300 top'], ['Save', 'Pay']],
])('%s', async (_, presses, expected) => {
  const counted: string[] = [];
  await render(
    <>
      <OpTouch accessibilityLabel="Save" onPress={() => counted.push('Save')} />
      <MKText onPress={() => counted.push('Pay')} text="Pay" />
    </>,
  );
  await press(...presses);
  expect(counted).toEqual(expected);
});
