/*
 * Renders MKText alone and inside another MKText, and checks its look, its empty cases and the
 * role it takes. The role depends on the surroundings, so the last test draws one and the same
 * element in both places.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { MKText } from './MKText';

// The line height of 21.6 is 1.35 times the font size of 16.
test('draws a text in the default look', async () => {
  await render(<MKText text="Hello" />);
  expect(screen.getByText('Hello')).toHaveStyle({
    fontSize: 16,
    lineHeight: 21.6,
    fontWeight: '400',
    color: 'rgb(19, 19, 19)',
    textAlign: 'left',
    textDecorationLine: 'none',
  });
});

// 0 is falsy like the others, but it is content and must be drawn.
test.each([
  ['', null],
  [false, null],
  [undefined, null],
  [0, '0'],
])('content %p draws %p', async (text, drawn) => {
  await render(<MKText text={text} />);
  if (drawn === null) expect(screen.toJSON()).toBeNull();
  else expect(screen.getByText(drawn)).toBeOnTheScreen();
});

test('a disabled text takes no presses and fades its colour', async () => {
  const onPress = jest.fn();
  await render(<MKText color="white" disabled onPress={onPress} text="SHOW" />);
  await userEvent.setup().press(screen.getByText('SHOW'));
  expect(onPress).not.toHaveBeenCalled();
  // The role follows `onPress` even when disabled, so a screen reader still finds the button and
  // hears its state.
  expect(screen.getByRole('button', { name: 'SHOW' })).toBeDisabled();
  expect(screen.getByText('SHOW')).toHaveStyle({ color: 'rgba(255, 255, 255, 0.7)' });
});

test('a text to press is a button, and a link inside a sentence, where Android finds nothing else', async () => {
  const onPress = jest.fn();
  const link = <MKText key="link" onPress={onPress} text="the terms" />;
  // An array makes the outer text mark its content as pieces, which turns the button into a link.
  await render(<MKText text={['Read ', link, '.']} />);
  await userEvent.setup().press(screen.getByRole('link', { name: 'the terms' }));
  expect(onPress).toHaveBeenCalledTimes(1);
  await render(link);
  expect(screen.getByRole('button', { name: 'the terms' })).toBeOnTheScreen();
});
