import { screen, userEvent } from '@testing-library/react-native';

const user = userEvent.setup();
let now = performance.now();

export async function press(name: string | RegExp) {
  // Presses in quick succession count as one.
  const clock = jest.spyOn(performance, 'now').mockReturnValue((now += 1000));
  await user.press(screen.getByRole('button', { name }));
  clock.mockRestore();
}

/** Types into fields by their labels, in place of what they hold. */
export async function fill(texts: Record<string, string>) {
  for (const [label, text] of Object.entries(texts)) {
    await user.clear(screen.getByLabelText(label));
    await user.type(screen.getByLabelText(label), text);
  }
}
