import { act, render, screen, userEvent } from '@testing-library/react-native';

import { AppProviders, openApp } from '@/testing/openApp';

import { MKAlertModal } from './MKAlertModal';
import { alertReducer, hideAlert, INITIAL_ALERT_STATE, setAlertProps, updateAlertProps } from './slice';
import type { AlertProps, AlertState } from './slice';

const onPress = () => {};

test.each<[string, AlertState, object, AlertState]>([
  [
    'a new alert keeps nothing of the one before',
    { visible: true, title: 'Old', subtitle: 'Gone' },
    setAlertProps({ title: 'New' }),
    { visible: true, title: 'New' },
  ],
  [
    'an update keeps what it does not name, also within a group',
    { visible: false, title: 'Old', subtitle: 'Stays', buttonProps: { text: 'Yes', onPress } },
    updateAlertProps({ title: 'New', buttonProps: { text: 'Sure' } }),
    { visible: true, title: 'New', subtitle: 'Stays', buttonProps: { text: 'Sure', onPress } },
  ],
  [
    'an alert is shown whatever it says of itself',
    INITIAL_ALERT_STATE,
    setAlertProps({ title: 'New', visible: false } as AlertProps),
    { visible: true, title: 'New' },
  ],
  [
    'a hidden alert keeps its content while it fades',
    { visible: true, title: 'Old' },
    hideAlert(),
    { visible: false, title: 'Old' },
  ],
])('%s', (_, state, action, expected) => {
  expect(alertReducer(state, action as never)).toEqual(expected);
});

async function open(props: AlertProps) {
  const { store } = openApp();
  await render(<MKAlertModal />, { wrapper: AppProviders });
  await act(() => void store.dispatch(setAlertProps(props)));
  await screen.findByText(props.title as string);
  return store;
}
const user = userEvent.setup();
const press = (name: string) => user.press(screen.getByRole('button', { name }));
const nextFrame = () => act(() => new Promise(requestAnimationFrame));

test('an alert with a title alone is closed by OKAY', async () => {
  const store = await open({ title: 'Saved' });
  await press('OKAY');
  expect(store.getState().alert.visible).toBe(false);
});

test('the answer comes after the closing, so it can raise the next alert', async () => {
  const calls: string[] = [];
  const store = await open({
    title: 'Like it?',
    onRequestClose: () => calls.push('closed'),
    buttonProps: {
      text: 'No',
      onPress: () => {
        calls.push(`answered, alert ${store.getState().alert.visible ? 'open' : 'hidden'}`);
        store.dispatch(updateAlertProps({ title: 'Why not?' }));
      },
    },
  });
  await press('No');
  await nextFrame();
  expect(calls).toEqual(['closed', 'answered, alert hidden']);
  expect(screen.getByText('Why not?')).toBeOnTheScreen();
});

test('what was typed goes to the buttons, and is gone at the next opening', async () => {
  const send = jest.fn();
  const props: AlertProps = {
    title: 'Reset',
    inputProps: { stateKey: 'email', placeholder: 'Email' },
    buttonProps: { text: 'Cancel' },
    button2Props: { text: 'Send', onPress: send },
  };
  const store = await open(props);
  await user.type(screen.getByPlaceholderText('Email'), 'ann@mirelka.com');
  await press('Send');
  await nextFrame();
  expect(send).toHaveBeenCalledWith({ inputValue: 'ann@mirelka.com', isValid: true });

  await act(() => void store.dispatch(setAlertProps(props)));
  expect(screen.getByPlaceholderText('Email')).toHaveProp('value', '');
});

test('an alert that closes by itself never, stays with its text', async () => {
  const store = await open({
    title: 'Reset',
    disableAutoClose: true,
    inputProps: { stateKey: 'email', placeholder: 'Email' },
  });
  await user.type(screen.getByPlaceholderText('Email'), 'ann');
  await press('OKAY');
  expect(store.getState().alert.visible).toBe(true);
  expect(screen.getByPlaceholderText('Email')).toHaveProp('value', 'ann');
});
