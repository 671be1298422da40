import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { DeviceEventEmitter, FlatList, Text, TextInput } from 'react-native';
import type { ScrollViewInstance, ViewInstance } from 'react-native';

import { KeyboardAvoidingScrollView } from './KeyboardAvoidingScrollView';

/** Where a view stands in the window. */
const place = (view: ViewInstance, top: number, height: number) =>
  jest.mocked(view.measureInWindow).mockImplementation(tell => tell(0, top, 320, height));
const createView = (top: number, height: number) => {
  const view = { measureInWindow: jest.fn() } as unknown as ViewInstance;
  place(view, top, height);
  return view;
};

/** The window of a phone is 640 high, with a header of 80 and a keyboard from 340 on. The page is scrolled by 200. */
test.each([
  ['behind the keyboard moves above it', 400, 320],
  ['that comes next, further up, moves into sight', 30, 142],
  ['in sight stays where it is', 200, undefined],
])('a field %s', async (_, top, y) => {
  const scroller = createRef<ScrollViewInstance>();
  await render(<KeyboardAvoidingScrollView extraScrollHeight={10} ref={scroller} testID="page" />);
  const view = scroller.current!;
  place(view, 80, 560);
  jest.mocked(view.getInnerViewRef).mockReturnValue(createView(-120, 900) as never);
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(createView(top, 50) as never);
  jest.mocked(view.scrollTo).mockClear();

  await act(() => void DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 340 } }));
  await fireEvent(screen.getByTestId('page'), 'focus');
  expect(jest.mocked(view.scrollTo).mock.calls).toEqual(y === undefined ? [] : [[{ y }]]);
});

test('a long list in it renders its later rows too', async () => {
  const rows = Array.from({ length: 30 }, (_, index) => `Row ${index}`);
  await render(
    <FlatList
      data={rows}
      renderItem={({ item }) => <Text>{item}</Text>}
      renderScrollComponent={props => <KeyboardAvoidingScrollView {...props} />}
      testID="list"
    />,
  );
  const list = screen.getByTestId('list');
  await fireEvent(list, 'layout', { nativeEvent: { layout: { height: 600, width: 320 } } });
  await fireEvent(list, 'contentSizeChange', 320, 200);
  await screen.findByText('Row 29');
});
