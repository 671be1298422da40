/*
 * Renders MKInput in three arrangements: under an owner that keeps the text in state, alone with
 * at most a starting value, and as a button whose text comes from outside. Focus, typing and blur
 * events go in; the checks read what the field reports, shows and draws in red. Validity reaches
 * the owner with each change of text, while the shopper sees an error only once the field has been
 * left, so the order of focus, text and blur matters here.
 */
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { MKInput } from './MKInput';
import type { MKInputProps } from './MKInput';

const RED = { borderColor: 'rgb(164, 29, 35)' };
const getField = (name: string) => screen.getByLabelText(name);

function KeptByItsOwner(props: Partial<MKInputProps>) {
  const [text, setText] = useState('');
  // The spread comes last, so that a test can replace the label or the `stateKey`, as the phone
  // test does.
  return <MKInput label="Email*" onChangeText={setText} stateKey="email" value={text} {...props} />;
}

test('the owner learns every text at once, the shopper what is wrong after leaving the field', async () => {
  const report = jest.fn();
  const errorMessage = 'Please enter a valid email address';
  await render(<KeptByItsOwner assignValueAndValidity={report} errorMessage={errorMessage} />);
  // Nobody has typed yet: the field reports its starting state by itself, and an empty required
  // field is invalid.
  expect(report).toHaveBeenLastCalledWith({ stateKey: 'email', isValid: false, value: '' });

  await fireEvent(getField('Email*'), 'focus', {});
  await fireEvent.changeText(getField('Email*'), 'shopper@');
  expect(report).toHaveBeenLastCalledWith({ stateKey: 'email', isValid: false, value: 'shopper@' });
  // The report above already says invalid, but neither message nor red border may show before the
  // first blur.
  expect(screen.queryByText(errorMessage)).toBeNull();
  expect(getField('Email*')).not.toHaveStyle(RED);

  await fireEvent(getField('Email*'), 'blur', {});
  // `markUnfocused` goes through `afterPress`, and nothing waits for it here, so with no press
  // under way it must have run by now.
  expect(screen.getByRole('alert')).toHaveTextContent(errorMessage);
  expect(getField('Email*')).toHaveStyle(RED);

  // No second blur follows: once the text is valid, the error goes while typing.
  await fireEvent.changeText(getField('Email*'), 'shopper@mirelka.example');
  expect(report).toHaveBeenLastCalledWith({
    stateKey: 'email',
    isValid: true,
    value: 'shopper@mirelka.example',
  });
  expect(screen.queryByRole('alert')).toBeNull();
});

test('a phone number comes without the marks and hyphens of a phone’s contacts', async () => {
  await render(<KeptByItsOwner label="Phone*" stateKey="phone" />);
  await fireEvent.changeText(getField('Phone*'), '\u202a+44 20 7946\u20110958\u202c');
  expect(getField('Phone*')).toHaveDisplayValue('+44 20 7946-0958');
});

test('a field that a picker fills in shows what it is given', async () => {
  const draw = (value: string) => (
    <MKInput onPress={jest.fn()} placeholder="Day" stateKey="day" value={value} />
  );
  await render(draw(''));
  // With `onPress`, the field must follow a `value` that changes later, here from '' to 'Monday',
  // and not hold on to the first one.
  await screen.rerender(draw('Monday'));
  expect(screen.getByDisplayValue('Monday')).toBeOnTheScreen();
});

test('an input without an owner keeps its text and reports it', async () => {
  const report = jest.fn();
  // Without `onChangeText`, `value` is only the text to start with.
  await render(<MKInput assignValueAndValidity={report} label="City*" stateKey="city" value="Portland" />);
  expect(report).toHaveBeenCalledWith({ stateKey: 'city', isValid: true, value: 'Portland' });
  await fireEvent.changeText(getField('City*'), '');
  expect(report).toHaveBeenLastCalledWith({ stateKey: 'city', isValid: false, value: '' });
  // The prop still says 'Portland', so an empty text must count as a text and not fall back to it.
  expect(getField('City*')).toHaveDisplayValue('');
});

test('a field that may stay empty is not blamed for it', async () => {
  await render(
    <MKInput errorMessage="Missing" isRequired={false} label="State (Optional)" stateKey="state" />,
  );
  // Leaving the field is what brings errors out; without the blur, a required field would pass the
  // checks below too.
  await fireEvent(getField('State (Optional)'), 'blur', {});
  expect(screen.queryByText('Missing')).toBeNull();
  expect(getField('State (Optional)')).not.toHaveStyle(RED);
});

test('an owner that keeps the text must give it', async () => {
  // React logs an error thrown while rendering, which would clutter the output of a test that
  // expects it.
  const reportError = jest.spyOn(console, 'error').mockImplementation(() => {});
  await expect(render(<MKInput onChangeText={() => {}} stateKey="email" />)).rejects.toThrow(
    'Check logic for stateKey [email]',
  );
  reportError.mockRestore();
});

test('a password shows on demand', async () => {
  await render(<MKInput label="Password*" stateKey="password" />);
  expect(getField('Password*').props.secureTextEntry).toBe(true);
  await userEvent.setup().press(screen.getByRole('button', { name: 'SHOW' }));
  expect(getField('Password*').props.secureTextEntry).toBe(false);
  expect(screen.getByRole('button', { name: 'HIDE' })).toBeOnTheScreen();
});

test('a field that a picker fills in is one button with its text', async () => {
  const onPress = jest.fn();
  await render(<MKInput label="State*" onPress={onPress} stateKey="state" value="Oregon" />);
  // The name joins label and value with a comma, and the input inside takes no touches, so the
  // press lands on the surrounding touchable.
  await userEvent.setup().press(screen.getByRole('button', { name: 'State*, Oregon' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a form gets the field once, to give it the focus', async () => {
  const getRef = jest.fn();
  await render(<MKInput getRef={getRef} label="Email*" stateKey="email" />);
  // Typing renders the field again, and React may then call the ref callback once more with the
  // same instance. `getRef` must not hear of that.
  await fireEvent.changeText(getField('Email*'), 'a');
  expect(getRef).toHaveBeenCalledTimes(1);
  expect(getRef).toHaveBeenCalledWith(expect.objectContaining({ focus: expect.any(Function) }), 'email');
});
