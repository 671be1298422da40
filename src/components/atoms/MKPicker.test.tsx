/*
 * Turns the wheel of MKPicker with scroll events, types on it with key events and presses Done,
 * then checks which values reach the owner. `SizePicker` is an owner that keeps the choice, so its
 * `onDone` shows whether the last selection arrived before Done was reported. The other tests use
 * mocks and leave `selectedValue` as it is, whatever the wheel does. Where time matters, fake
 * timers decide when a turning wheel settles or typed characters expire.
 */
import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { MKPicker } from './MKPicker';

const toItems = (names: string[]) => names.map(name => ({ key: name, props: { label: name, value: name } }));
const SIZES = toItems(['US 8', 'US 9', 'US 10']);

/** An owner that takes over what it holds when Done is pressed. */
function SizePicker({ onDone, first }: { onDone: (size?: string) => void; first?: string }) {
  // Without `first` this is undefined and fits no item. The wheel then shows the first item
  // although nothing is chosen.
  const [size, setSize] = useState(first);
  return (
    <MKPicker
      isVisible
      onDone={() => onDone(size)}
      onValueChange={setSize}
      pickerItems={SIZES}
      selectedValue={size}
    />
  );
}
const pressDone = () => userEvent.setup().press(screen.getByRole('button', { name: 'Done' }));
const ROW_HEIGHT = 40;
/**
 * Index 2 scrolls to 80, which puts the third row in the middle.
 */
const turnTo = (index: number) =>
  fireEvent.scroll(screen.getByTestId('wheel'), {
    nativeEvent: { contentOffset: { x: 0, y: index * ROW_HEIGHT } },
  });

test('Done counts the item on show, also when the wheel was never turned', async () => {
  const onDone = jest.fn();
  await render(<SizePicker onDone={onDone} />);
  await pressDone();
  // The chosen index is -1 and the shown one 0, so Done first selects 'US 8'. `onDone` runs after
  // the owner has rendered with it, else it would get undefined.
  expect(onDone).toHaveBeenCalledWith('US 8');
});

test('Done counts the item on show while the wheel still turns', async () => {
  const onDone = jest.fn();
  await render(<SizePicker first="US 9" onDone={onDone} />);
  // Done is pressed without waiting for the wheel to settle, so 'US 10' must come from the row on
  // show and not from a report of the wheel.
  await turnTo(2);
  await pressDone();
  expect(onDone).toHaveBeenCalledWith('US 10');
});

test('with grown texts too, the row in the middle is the one that counts', async () => {
  await render(<MKPicker isVisible pickerItems={SIZES} />);
  const text = screen.getByText('US 9');
  // A height set on the row is taken as it is. Without one, the line height times 1.3 stands for a
  // text enlarged on the phone, and that would have to give 40 as well.
  const { height } = StyleSheet.flatten(text.parent?.props.style);
  // A phone stretches the line of a text, but no height that is set.
  const grown = height ?? 1.3 * StyleSheet.flatten(text.props.style).lineHeight;
  expect(grown).toBe(ROW_HEIGHT);
});

test('the owner learns where the wheel comes to rest', async () => {
  const onValueChange = jest.fn();
  await render(<MKPicker isVisible onValueChange={onValueChange} pickerItems={SIZES} selectedValue="US 8" />);
  await turnTo(1);
  // The report need not come with the scroll event itself, hence the wait.
  await waitFor(() => expect(onValueChange).toHaveBeenCalledWith('US 9', 1));
});

test('a wheel that still turns when the picker is hidden chooses nothing', async () => {
  jest.useFakeTimers();
  const onValueChange = jest.fn();
  const draw = (isVisible: boolean) => (
    <MKPicker isVisible={isVisible} onValueChange={onValueChange} pickerItems={SIZES} selectedValue="US 8" />
  );
  await render(draw(true));
  await turnTo(1);
  await screen.rerender(draw(false));
  // Runs whatever the turn has left pending, so that a late choice would show up in the check
  // below.
  await act(() => jest.runAllTimers());
  expect(onValueChange).not.toHaveBeenCalled();
  jest.useRealTimers();
});

async function pressKeys(keys: string[], modifiers?: object) {
  for (const key of keys) {
    // A made-up event has no methods of its own, and a key handler may call `preventDefault`.
    await fireEvent(screen.getByRole('adjustable'), 'keyDown', {
      nativeEvent: { key, ...modifiers },
      preventDefault: jest.fn(),
    });
  }
}

test('characters typed within a second count together, and those of a shortcut never', async () => {
  jest.useFakeTimers();
  const onValueChange = jest.fn();
  await render(<MKPicker isVisible onValueChange={onValueChange} pickerItems={SIZES} selectedValue="US 8" />);
  const type = async (text: string, modifiers?: object) => {
    await pressKeys([...text], modifiers);
    // The last value reported so far; it stays the same when typing chooses nothing new.
    return onValueChange.mock.lastCall?.[0];
  };
  // 'us ' fits all three sizes, and the '1' leaves only 'US 10'. Case doesn't matter.
  expect(await type('us 1')).toBe('US 10');
  expect(await type('us 9', { ctrlKey: true })).toBe('US 10');
  // Forgets 'us 1'. Otherwise the next characters would be added to it, and 'us 1us 9' fits
  // nothing.
  jest.advanceTimersByTime(1000);
  expect(await type('us 9')).toBe('US 9');
  jest.useRealTimers();
});

test('a text that fits nothing leaves the wheel as it was', async () => {
  const onDone = jest.fn();
  await render(<SizePicker first="US 9" onDone={onDone} />);
  await pressKeys([...'uk 8']);
  // The Done button takes what the wheel shows even after an unknown text, unlike Tab and Enter
  // below.
  await pressDone();
  expect(onDone).toHaveBeenCalledWith('US 9');
});

test.each(['Tab', 'Enter'])(
  '%s takes what the wheel shows, but nothing after a text that fits nothing',
  async key => {
    const [onDone, onCancel] = [jest.fn(), jest.fn()];
    await render(<MKPicker isVisible onCancel={onCancel} onDone={onDone} pickerItems={SIZES} />);
    await pressKeys([...'uk', key]);
    // 'uk' fits no size, so the key cancels: no Done, one Cancel.
    expect([onDone.mock.calls.length, onCancel.mock.calls.length]).toEqual([0, 1]);
    // Leaving the wheel ends what was typed; otherwise 'us' would continue 'uk'.
    await fireEvent(screen.getByRole('adjustable'), 'blur');
    await pressKeys([...'us', key]);
    expect([onDone.mock.calls.length, onCancel.mock.calls.length]).toEqual([1, 1]);
    // An arrow ends what was typed, and the space bar begins nothing.
    await fireEvent(screen.getByRole('adjustable'), 'blur');
    await pressKeys(['x', 'ArrowDown', ' ', key]);
    expect([onDone.mock.calls.length, onCancel.mock.calls.length]).toEqual([2, 1]);
  },
);

test('a picker that opens puts the keyboard away', async () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => {});
  // Starts hidden, because a picker that is merely rendered must leave the keyboard alone.
  await render(<MKPicker isVisible={false} pickerItems={SIZES} />);
  expect(dismiss).not.toHaveBeenCalled();
  await screen.rerender(<MKPicker isVisible pickerItems={SIZES} />);
  expect(dismiss).toHaveBeenCalledTimes(1);
});

test('a hidden sheet stands below its place by three times its height', async () => {
  await render(<MKPicker pickerItems={SIZES} testID="sheet" />);
  // Queries skip elements hidden from screen readers unless told otherwise.
  const getSheet = () => screen.getByTestId('sheet', { includeHiddenElements: true });
  // Holds until the layout event has told the height.
  expect(getSheet()).toHaveStyle({ transform: [{ translateY: 500 }] });
  await fireEvent(getSheet(), 'layout', { nativeEvent: { layout: { height: 216 } } });
  // Three times 216 is 648, and 15 more make 663.
  expect(getSheet()).toHaveStyle({ transform: [{ translateY: 663 }] });
});
