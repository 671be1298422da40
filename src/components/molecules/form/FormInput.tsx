import { memo } from 'react';
import { StyleSheet } from 'react-native';

import type { MKInputProps } from '@/components/atoms/input/types';
import { MKInput } from '@/components/atoms/MKInput';

import { getInputIsRequired } from '../../atoms/input/validity';
import type { Form } from './createForm';

interface FormInputProps {
  input: MKInputProps;
  index: number;
  isLast: boolean;
  form: Form;
  error?: boolean;
  onEnter?: (index: number) => void;
  inputAccessoryViewID?: string;
}

/** One input of a form, wired to the others. */
export const FormInput = memo(function FormInput({
  input,
  index,
  isLast,
  form,
  error,
  onEnter,
  inputAccessoryViewID,
}: FormInputProps) {
  return (
    <>
      <MKInput
        inputAccessoryViewID={inputAccessoryViewID}
        returnKeyType={isLast || input.shouldSubmit ? 'go' : 'next'}
        {...input}
        assignValueAndValidity={form.report}
        containerStyle={[styles.input, input.containerStyle]}
        error={error}
        getRef={form.keepField}
        isRequired={getInputIsRequired(input)}
        onFocus={(event, stateKey) => {
          input.onFocus?.(event, stateKey);
          onEnter?.(index);
        }}
        onSubmitEditing={event => form.leave(event, index)}
      />
      {input.renderUnderInput?.()}
    </>
  );
});

const styles = StyleSheet.create({ input: { marginVertical: 5 } });
