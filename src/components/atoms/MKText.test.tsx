import { render, screen, userEvent } from '@testing-library/react-native';
import { MKText } from './MKText';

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
  expect(screen.getByRole('button', { name: 'SHOW' })).toBeDisabled();
  expect(screen.getByText('SHOW')).toHaveStyle({ color: 'rgba(255, 255, 255, 0.7)' });
});
