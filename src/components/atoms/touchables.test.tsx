import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType, ReactNode } from 'react';
import { HiTouch } from './HiTouch';
import { MKText } from './MKText';
import { OpTouch } from './OpTouch';

type Touchable = ComponentType<{ onPress: () => void; children: ReactNode }>;

/** Taps at these milliseconds, each time with a new handler, and gives those that counted. */
async function tapAt(Touchable: Touchable, moments: number[], props: object) {
  const clock = jest.spyOn(performance, 'now');
  const counted: number[] = [];
  const draw = (moment: number) => (
    <Touchable {...props} onPress={() => counted.push(moment)}>
      <MKText text="Order" />
    </Touchable>
  );
  await render(draw(-1));
  for (const moment of moments) {
    await screen.rerender(draw(moment));
    clock.mockReturnValue(moment);
    await fireEvent.press(screen.getByRole('button', { name: 'Order' }));
  }
  clock.mockRestore();
  return counted;
}

test.each<[string, Touchable, number[], object, number[]]>([
  ['a dropped tap starts the wait again', OpTouch, [0, 300, 700, 1400], {}, [0, 1400]],
  ['every tap counts when told so', OpTouch, [0, 10, 20], { shouldDebounce: false }, [0, 10, 20]],
  ['rows wait less', HiTouch, [0, 200, 550], {}, [0, 550]],
])('%s', async (_, Touchable, moments, props, expected) => {
  expect(await tapAt(Touchable, moments, props)).toEqual(expected);
});
