import { act, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Text } from 'react-native';

import { lateComponent } from './lateComponent';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test('what is needed only days later has been loaded before a new version takes it from the server', async () => {
  const load = jest.fn<Promise<ComponentType<{ visible: boolean }>>, []>();
  load.mockResolvedValueOnce(({ visible }) => visible && <Text>Logged out</Text>);
  load.mockRejectedValue(new Error('404'));
  const Notice = lateComponent(load);
  await render(<Notice isNeeded={false} visible={false} />);
  expect(load).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(5000));

  await screen.rerender(<Notice isNeeded visible />);
  expect(screen.getByText('Logged out')).toBeOnTheScreen();
  expect(load).toHaveBeenCalledTimes(1);
});
