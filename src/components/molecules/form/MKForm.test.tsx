import { createRef } from 'react';
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { ScrollView, TextInput } from 'react-native';
import type { ScrollViewInstance, TextInputInstance } from 'react-native';

import type { MKInputProps } from '@/components/atoms/input/types';

import { MKForm } from './MKForm';
import type { MKFormHandle, MKFormProps } from './MKForm';

const user = userEvent.setup();
const onPress = jest.fn();
beforeEach(() => onPress.mockClear());

const draw = (data: MKInputProps[], props: Partial<MKFormProps> = {}) =>
  render(<MKForm data={data} mkButtonProps={{ text: 'Continue', onPress }} {...props} />);
const type = (label: string, text: string) => user.type(screen.getByLabelText(label), text);
const getButton = () => screen.getByRole('button', { name: 'Continue' });

const NAME: MKInputProps = { stateKey: 'firstName', label: 'Name*' };
const PHONE: MKInputProps = { stateKey: 'phone', label: 'Phone' };
const STATE: MKInputProps = { stateKey: 'state', label: 'State' };

test('the button takes what was typed, once everything required is there', async () => {
  await draw([NAME, PHONE]);
  expect(getButton()).toBeDisabled();
  await type('Name*', 'Ann');
  await user.press(getButton());
  expect(Object.fromEntries(onPress.mock.calls[0][0])).toEqual({ firstName: 'Ann', phone: '' });
});

test('an optional field that was touched last and left empty holds nothing up', async () => {
  await draw([NAME, STATE, PHONE]);
  await type('Name*', 'Ann');
  for (const label of ['State', 'Phone']) {
    await type(label, '5');
    await user.clear(screen.getByLabelText(label));
    expect(getButton()).toBeEnabled();
  }
});

test('a password changed after its confirmation has to be confirmed again', async () => {
  const form = createRef<MKFormHandle>();
  const getPassword = () => form.current?.getValuesAndValidities().values.get('newPassword');
  await draw(
    [
      { stateKey: 'newPassword', label: 'Password*' },
      { stateKey: 'confirmPassword', label: 'Again*', customValidator: value => value === getPassword() },
    ],
    { ref: form },
  );
  await type('Password*', 'Secret123');
  await type('Again*', 'Secret123');
  expect(getButton()).toBeEnabled();
  await type('Password*', '4');
  expect(getButton()).toBeDisabled();
});

test('the first wrong input comes into view when its owner shows what is wrong', async () => {
  const tops: Record<string, number> = { 'Name*': 20, Phone: 100, 'State*': 180 };
  const measure = jest
    .spyOn(TextInput.prototype as unknown as TextInputInstance, 'measureLayout')
    .mockImplementation(function (this: { props: MKInputProps }, _, tell) {
      tell(0, tops[this.props.accessibilityLabel!]!, 300, 50);
    } as TextInputInstance['measureLayout']);
  const scrollTo = jest.spyOn(ScrollView.prototype as unknown as ScrollViewInstance, 'scrollTo');
  const form = (error: boolean) => (
    <MKForm
      avoidKeyboard={false}
      data={[NAME, PHONE, { stateKey: 'state', label: 'State*' }]}
      error={error}
    />
  );
  await render(form(false));
  await type('Name*', 'Ann');
  await screen.rerender(form(true));
  expect(scrollTo.mock.calls).toEqual([[{ y: 180 - 8, animated: true }]]);
  measure.mockRestore();
});

describe('the submit key', () => {
  const submit = (label: string) => fireEvent(screen.getByLabelText(label), 'submitEditing', {});

  test('opens the picker of the next field', async () => {
    const openPicker = jest.fn();
    await draw([NAME, { ...STATE, onPress: openPicker }]);
    await submit('Name*');
    expect(openPicker).toHaveBeenCalled();
  });

  test.each([
    ['sends a valid form', 'Ann', {}, 1],
    ['sends nothing that is incomplete', '', {}, 0],
    ['sends nothing twice while the first is under way', 'Ann', { disabled: true }, 0],
  ])('%s', async (_, name, buttonProps, times) => {
    await draw([{ ...NAME, shouldSubmit: true }], {
      mkButtonProps: { text: 'Continue', onPress, ...buttonProps },
    });
    if (name) await type('Name*', name);
    await submit('Name*');
    expect(onPress).toHaveBeenCalledTimes(times);
  });
});
