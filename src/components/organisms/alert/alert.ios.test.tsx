import { render, screen, userEvent } from '@testing-library/react-native';

import { XMKAlertModal } from './XMKAlertModal';

test('the alert, which has a layer of its own on iOS, is there only while it is visible', async () => {
  const hideAlert = jest.fn();
  await render(<XMKAlertModal hideAlert={hideAlert} title="Saved" visible />);
  await userEvent.setup().press(screen.getByRole('button', { name: 'OKAY' }));
  expect(hideAlert).toHaveBeenCalledTimes(1);
  await screen.rerender(<XMKAlertModal hideAlert={hideAlert} title="Saved" visible={false} />);
  expect(screen.queryByText('Saved')).toBeNull();
});
