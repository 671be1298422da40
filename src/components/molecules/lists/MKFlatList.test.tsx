import { fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { WIDTH } from '@/styles/dimensions';

import { MKFlatList } from './MKFlatList';
import { getItemAt, getShownItems } from './pages';

test('a looping carousel of two shows each item and its copy', () => {
  expect(getShownItems(['a', 'b'], true)).toEqual(['b', 'a', 'b', 'a']);
  expect([0, 1, 2, 3].map(position => getItemAt({ isLooping: true, count: 2 }, position))).toEqual([
    1, 0, 1, 0,
  ]);
});

test.each([
  ['looping, on the copy of the last item', true, 0, 3, 3 * WIDTH],
  ['looping, on the copy of the first item', true, 4, 1, WIDTH],
  ['looping, on an item', true, 2, 2, undefined],
  ['not looping', false, 2, 2, undefined],
])('%s: tells the place and moves to what is copied', async (_, loop, position, told, movedTo) => {
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset').mockImplementation(() => {});
  const setActiveIndex = jest.fn();
  await render(
    <MKFlatList
      data={['a', 'b', 'c']}
      horizontal
      loop={loop}
      renderItem={({ item }) => <MKText text={item} />}
      setActiveIndex={setActiveIndex}
      testID="carousel"
    />,
  );
  scroll.mockClear();

  const layoutMeasurement = { width: WIDTH, height: 100 };
  const event = { nativeEvent: { contentOffset: { x: position * WIDTH, y: 0 }, layoutMeasurement } };
  await fireEvent.scroll(screen.getByTestId('carousel'), event);
  await fireEvent(screen.getByTestId('carousel'), 'momentumScrollEnd', event);
  expect(setActiveIndex).toHaveBeenCalledWith(told);
  expect(scroll.mock.calls).toEqual(movedTo === undefined ? [] : [[{ offset: movedTo, animated: false }]]);

  // Covered by another screen, it keeps its place.
  const covered = { contentOffset: { x: 0, y: 0 }, layoutMeasurement: { width: 0, height: 0 } };
  await fireEvent.scroll(screen.getByTestId('carousel'), { nativeEvent: covered });
  await fireEvent(screen.getByTestId('carousel'), 'momentumScrollEnd', event);
  expect(setActiveIndex).toHaveBeenLastCalledWith(told);
});
