import { act, render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { ApplePayButton } from './ApplePayButton';
import { CNPaymentButton } from './CNPaymentButton';
import { MKButton } from './MKButton';
import type { MKButtonProps } from './MKButton';
import { MKText } from './MKText';

const getButton = () => screen.getByRole('button');

test.each<[NonNullable<MKButtonProps['backgroundColor']>, string]>([
  ['red', 'rgb(255, 255, 255)'],
  ['white248s', 'rgb(164, 29, 35)'],
  ['gray196s', 'rgb(19, 19, 19)'],
  ['loyaltyPrimary', 'rgb(255, 255, 255)'],
])('the label on %s is %s', async (backgroundColor, color) => {
  await render(<MKButton backgroundColor={backgroundColor} text="Buy" />);
  expect(screen.getByText('Buy')).toHaveStyle({ color, fontWeight: 'bold', textTransform: 'uppercase' });
});

test('a busy button shows a spinner, keeps its name and takes no presses', async () => {
  const onPress = jest.fn();
  await render(<MKButton disableType="spin" disabled onPress={onPress} text="Buy" />);
  expect(screen.queryByText('Buy')).toBeNull();
  expect(screen.getByTestId('loadingSpinner')).toHaveStyle({ tintColor: 'rgb(255, 255, 255)', width: 32 });
  expect(screen.getByRole('button', { name: 'Buy', busy: true, disabled: true })).toHaveStyle({
    opacity: 0.7,
    backgroundColor: 'rgba(164, 29, 35, 0.7)',
  });
  await userEvent.setup().press(getButton());
  expect(onPress).not.toHaveBeenCalled();
});

test('a button that waits takes no press, and shows that only when it takes long', async () => {
  jest.useFakeTimers();
  await render(<MKButton disableType="spin" isWaiting onPress={() => {}} text="Buy" />);
  expect(screen.getByText('Buy')).toBeOnTheScreen();
  expect(getButton()).toBeDisabled();
  expect(getButton()).toHaveStyle({ opacity: 1, backgroundColor: 'rgb(164, 29, 35)' });
  await act(() => jest.advanceTimersByTime(300));
  expect(screen.queryByText('Buy')).toBeNull();
  expect(getButton()).toHaveStyle({ backgroundColor: 'rgba(164, 29, 35, 0.7)' });
  jest.useRealTimers();
});

test('a loading button only changes its background', async () => {
  const onPress = jest.fn();
  await render(<MKButton loading onPress={onPress} text="Buy" />);
  await userEvent.setup().press(screen.getByText('Buy'));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(getButton()).toHaveStyle({ opacity: 1, backgroundColor: 'rgba(164, 29, 35, 0.7)' });
});

test('a second label and a picture exclude each other, unless the owner draws', async () => {
  const both = { mkImageProps: { image: 'plus' }, text2: 'now' } as const;
  const reportError = jest.spyOn(console, 'error').mockImplementation(() => {});
  await expect(render(<MKButton {...both} text="Buy" />)).rejects.toThrow('MKButton only supports');
  reportError.mockRestore();

  await render(<MKButton {...both} renderSecondElement={() => <MKText text="mine" />} text="Buy" />);
  expect(screen.getByText('mine')).toBeOnTheScreen();
  expect(screen.queryByText('now')).toBeNull();
});

test('the label of a button at the foot of the screen stays clear of the buttons that Android has there', async () => {
  const insets = { top: 0, right: 0, bottom: 48, left: 0 };
  await render(
    <SafeAreaInsetsContext value={insets}>
      <MKButton onPress={() => {}} text="Checkout" useBottomDefaults useDefaults />
    </SafeAreaInsetsContext>,
  );
  expect(getButton()).toHaveStyle({ minHeight: 96, paddingBottom: 48, width: '100%' });
});

test('the defaults win over the style of the caller', async () => {
  await render(<MKButton onPress={() => {}} style={{ paddingHorizontal: 20 }} text="Buy" useDefaults />);
  expect(getButton()).toHaveStyle({ paddingHorizontal: 5 });
});

test('the payment buttons say how they pay', async () => {
  await render(<ApplePayButton mkTextProps={{ size: 3 }} onPress={() => {}} />);
  expect(screen.getByText('Check out with')).toHaveStyle({
    fontSize: 14,
    fontWeight: '400',
    textTransform: 'none',
  });
  expect(screen.getByLabelText('Apple Pay')).toBeOnTheScreen();

  await screen.rerender(<CNPaymentButton loading onPress={() => {}} type="Alipay" />);
  expect(screen.getByTestId('aliPayPayment')).toHaveStyle({ width: 60, height: 20 });
  expect(getButton()).toBeDisabled();

  await screen.rerender(<CNPaymentButton hasAttemptedPayment onPress={() => {}} type="CreditCard" />);
  expect(screen.getByText('CHOOSE ANOTHER PAYMENT METHOD')).toBeOnTheScreen();
  expect(screen.queryByTestId('unionPayPayment')).toBeNull();
});
