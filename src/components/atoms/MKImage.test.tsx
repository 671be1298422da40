import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'react-native';
import { GracefulImage } from './GracefulImage';
import { MKImage } from './MKImage';
import type { MKImageProps } from './MKImage';

test.each<[MKImageProps, { testID: string; label?: string; style?: object }]>([
  [
    { image: 'closeX', size: 16 },
    { testID: 'closeX', label: 'close' },
  ],
  [{ image: 'forceUpdate' }, { testID: 'forceUpdate' }],
  [
    { image: 'redCheckMark', testID: 'mine' },
    { testID: 'mine', label: 'check mark' },
  ],
  [
    { image: 'applePayLogo', accessibilityLabel: 'Apple Pay' },
    { testID: 'applePayLogo', label: 'Apple Pay' },
  ],
  [
    { image: 'bag', dimensions: { width: 8, height: 4 } },
    { testID: 'bag', label: 'bag', style: { width: 8 } },
  ],
  [
    { image: 'bag', tintColor: 'gray101s' },
    { testID: 'bag', label: 'bag', style: { tintColor: 'rgb(101, 101, 101)' } },
  ],
])('%j', async (props, { testID, label, style = {} }) => {
  await render(<MKImage {...props} />);
  const picture = screen.getByTestId(testID);
  expect(picture.props.accessibilityLabel).toBe(label);
  expect(picture).toHaveStyle(style);
});

describe('a graceful picture', () => {
  const source = { uri: 'https://shop.example/shoe.png' };
  const cachedSource = { uri: 'https://shop.example/cached.png' };
  const expectToAppear = () =>
    waitFor(() => expect(screen.getByTestId('shoe')).toHaveStyle({ opacity: 1, transform: [{ scale: 1 }] }));

  test('appears once it is loaded, and at once the next time', async () => {
    jest.spyOn(Image, 'queryCache').mockResolvedValue({});
    await render(<GracefulImage source={source} testID="shoe" />);
    expect(screen.getByTestId('shoe')).toHaveStyle({ opacity: 0 });
    await fireEvent(screen.getByTestId('shoe'), 'load');
    await expectToAppear();

    await screen.unmount();
    await render(<GracefulImage source={source} testID="shoe" />);
    expect(screen.getByTestId('shoe')).toHaveStyle({ opacity: 1 });

    // It can't be loaded again.
    await fireEvent(screen.getByTestId('shoe'), 'error');
    await waitFor(() => expect(screen.getByTestId('shoe')).toHaveStyle({ opacity: 0 }));
    await screen.unmount();
    await render(<GracefulImage source={source} testID="shoe" />);
    expect(screen.getByTestId('shoe')).toHaveStyle({ opacity: 0 });
  });

  test('that fails is asked for again six times, after ever longer pauses', async () => {
    jest.useFakeTimers();
    await render(<GracefulImage source={source} testID="shoe" />);
    for (const seconds of [2, 4, 8, 16, 32, 64]) {
      const failed = screen.getByTestId('shoe');
      await fireEvent(failed, 'error');
      await act(() => jest.advanceTimersByTime(seconds * 1000 - 1));
      expect(screen.getByTestId('shoe')).toBe(failed);
      await act(() => jest.advanceTimersByTime(1));
      expect(screen.getByTestId('shoe')).not.toBe(failed);
    }
    const last = screen.getByTestId('shoe');
    await fireEvent(last, 'error');
    await act(() => jest.advanceTimersByTime(1000_000));
    expect(screen.getByTestId('shoe')).toBe(last);
    jest.useRealTimers();
  });

  test('appears without waiting when the phone holds it', async () => {
    jest.spyOn(Image, 'queryCache').mockResolvedValue({ [cachedSource.uri]: 'disk' });
    await render(<GracefulImage source={cachedSource} testID="shoe" />);
    await expectToAppear();
  });
});
