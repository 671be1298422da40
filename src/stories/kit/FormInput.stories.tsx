import { useState } from 'react';
import { MKImage } from '@/components/atoms/MKImage';
import { MKView } from '@/components/atoms/MKView';
import { FormInput } from '@/styleguide/FormInput';
import type { FormInputProps } from '@/styleguide/FormInput';
import { Spacer } from '@/styleguide/Spacer';

export default { title: 'Kit/FormInput' };

const icon = <MKImage dimensions={{ height: 12, width: 12 }} image="dropdown" resizeMode="contain" />;

function Field(props: FormInputProps) {
  const [text, setText] = useState(props.value ?? '');
  return (
    <>
      <FormInput {...props} onChangeText={setText} value={text} />
      <Spacer vertical="medium" />
    </>
  );
}

export const States = () => (
  <MKView pAllpx={20}>
    <Field label="First Name*" />
    <Field label="City*" value="Portland" />
    <Field errorMessage="Please enter your email here" keyboardType="email-address" label="Email*" />
    <Field editable={false} label="State*" onPress={() => {}} rightIcon={icon} value="Oregon" />
    <Field disabled editable={false} label="Country*" onPress={() => {}} rightIcon={icon} value="US" />
  </MKView>
);
