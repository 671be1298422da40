import { act, fireEvent, screen } from '@testing-library/react-native';

/** Presses the first of several equal texts, as soon as it is there. Needs fake timers. */
export async function pressFirst(text: string | RegExp) {
  const [first] = await screen.findAllByText(text);
  // A touchable drops a second press that comes too soon.
  await act(() => jest.advanceTimersByTime(600));
  await fireEvent.press(first!);
}
