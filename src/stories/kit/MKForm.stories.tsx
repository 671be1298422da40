/*
 * Shows MKForm with sets of fields: a login, a password confirmation and a postal address. The
 * stories pass their field descriptions to a shared wrapper, which supplies default layout and
 * button props and prints the submitted values under the form as JSON. Busy, sticky and error
 * variants override those defaults. The field arrays are created outside rendering or kept in
 * state, so they stay the same objects between renders.
 */
import { useRef, useState } from 'react';

import type { MKInputProps } from '@/components/atoms/input/types';
import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { MKForm } from '@/components/molecules/form/MKForm';
import type { MKFormHandle, MKFormProps } from '@/components/molecules/form/MKForm';

export default { title: 'Kit/MKForm' };

/**
 * Only data is required. The rest is spread after the defaults and replaces whole objects without
 * merging them, so a story that passes mkButtonProps has to repeat the text, as Busy does.
 */
const Stage = ({ data, ...rest }: Partial<MKFormProps> & Pick<MKFormProps, 'data'>) => {
  const [sent, setSent] = useState('');
  // JSON.stringify writes a Map as {}, so the entries become a plain object first: a Map of city
  // to Oslo prints as {"city":"Oslo"}.
  const send = (values: Map<string, string>) => setSent(JSON.stringify(Object.fromEntries(values)));
  return (
    <MKForm
      data={data}
      keyboardAvoidingScrollProps={{ useDefaultPadding: true }}
      mkButtonProps={{ text: 'Continue', onPress: send, mVpx: 10, useDefaults: true }}
      mkViewProps={{ flex: 1 }}
      {...rest}>
      <MKText size={5} text={sent} />
    </MKForm>
  );
};

const LOGIN: MKInputProps[] = [
  { stateKey: 'email', label: 'Email*', errorMessage: 'Please enter a valid email.', returnKeyType: 'next' },
  { stateKey: 'password', label: 'Password*', returnKeyType: 'go', shouldSubmit: true },
];

export const Login = () => <Stage data={LOGIN} />;

export const Busy = () => (
  <Stage
    data={LOGIN}
    mkButtonProps={{ text: 'Continue', onPress: () => {}, disabled: true, disableType: 'spin' }}
  />
);

/** The second password has to match the first. */
export const Confirmation = () => {
  // The validator below closes over this ref and not over the values, so it can read the latest
  // ones although it is created only once.
  const form = useRef<MKFormHandle>(null);
  // The initialiser function runs on the first render only, which keeps the array stable. It sits
  // inside the component because its validator needs the ref.
  const [data] = useState<MKInputProps[]>(() => [
    { stateKey: 'newPassword', label: 'Password*' },
    {
      stateKey: 'confirmPassword',
      label: 'Confirm password*',
      errorMessage: 'Passwords do not match',
      // Looks up the first password at the moment of the check, so the key must equal the stateKey
      // of the field above. While the ref is empty the right side is undefined, and no text equals
      // that.
      customValidator: value => value === form.current?.getValuesAndValidities().values.get('newPassword'),
    },
  ]);
  return <Stage data={data} ref={form} />;
};

/**
 * Mixes short labels with a very long one and a Chinese one, and includes a field with a preset
 * value and a press handler.
 */
const ADDRESS: MKInputProps[] = [
  { stateKey: 'firstName', label: 'First Name*' },
  { stateKey: 'lastName', label: 'Last Name*' },
  { stateKey: 'addressLine1', label: 'Address*' },
  {
    stateKey: 'addressLine2',
    label: 'Apartment, suite, floor and whatever else helps us find you (Optional)',
  },
  { stateKey: 'city', label: '城市*' },
  { stateKey: 'country', label: 'Country*', value: 'US', onPress: () => {} },
  { stateKey: 'state', label: 'State (Optional)' },
  { stateKey: 'phone', label: 'Phone (Optional)' },
];

export const Address = () => <Stage buttonStickyToBottom data={ADDRESS} />;

/**
 * The error flag lives here and not in the form: the footer button flips it, and the new value
 * goes down as a prop.
 */
export const ErrorsInThePlainLayout = () => {
  const [error, setError] = useState(false);
  return (
    <Stage
      avoidKeyboard={false}
      data={ADDRESS}
      error={error}
      FooterComponent={<MKButton mAllpx={20} onPress={() => setError(!error)} text="Show errors" />}
      scrollViewContainerProps={{ contentContainerStyle: { padding: 20 } }}
    />
  );
};
