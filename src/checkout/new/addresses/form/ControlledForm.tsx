import { useCallback, useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useController } from 'react-hook-form';

import { KeyboardNavigation } from '@/components/molecules/form/KeyboardNavigation';
import { IOS } from '@/platform/device';
import { FormInput } from '@/styleguide/FormInput';
import type { FormInputHandle } from '@/styleguide/FormInput';
import { Spacer } from '@/styleguide/Spacer';

import type { AddressField, AddressFieldName } from '../../addressFields';
import type { AddressFormState } from './formState';

/** Focused through these: the form library's own `setFocus` waits, and what is typed meanwhile would be lost. */
export type AddressInputs = Map<AddressFieldName, FormInputHandle>;

type Form = Pick<AddressFormState, 'control'> & { inputs: AddressInputs };

/** One field, which renders again only when its own text or error changes. */
function ControlledInput({ name, control, inputs, isValid: _, ...settings }: AddressField & Form) {
  const {
    field: { ref, value, onChange, onBlur },
    fieldState,
  } = useController({ name, control });
  const keepHandle = useCallback(
    (handle: FormInputHandle | null) => {
      // After a failed validation the form library focuses the first wrong field through this handle.
      ref(handle && { focus: handle.show });
      if (handle) inputs.set(name, handle);
    },
    [ref, inputs, name],
  );
  return (
    <>
      <FormInput
        {...settings}
        blurOnSubmit={false}
        containerStyle={styles.input}
        errorMessage={fieldState.error?.message}
        onBlur={onBlur}
        onChangeText={onChange}
        ref={keepHandle}
        value={value}
      />
      <Spacer vertical="medium" />
    </>
  );
}

type Props = Form & { FormConfig: AddressField[][]; submit: () => void };

/** Renders rows of fields. The keyboard's submit key moves to the next field, and sends the form from the last one. */
export function ControlledForm({ control, inputs, FormConfig, submit }: Props) {
  const navigationId = useId();
  const [enteredIndex, setEnteredIndex] = useState<number>();
  const fields = FormConfig.flat().filter(({ disabled }) => !disabled);

  const enterAt = (index: number) => {
    const field = fields[index];
    if (field) inputs.get(field.name)?.enter();
  };
  const renderField = (field: AddressField) => {
    const index = fields.indexOf(field);
    const isLast = index === fields.length - 1;
    return (
      <ControlledInput
        {...field}
        control={control}
        inputAccessoryViewID={IOS ? navigationId : undefined}
        inputs={inputs}
        onFocus={event => {
          field.onFocus?.(event);
          if (IOS) setEnteredIndex(index);
        }}
        onSubmitEditing={() => (isLast ? submit() : enterAt(index + 1))}
        returnKeyType={isLast ? 'go' : 'next'}
      />
    );
  };
  return (
    <>
      {FormConfig.map(row => (
        <View key={row[0]?.name} style={styles.row}>
          {row.map(field => (
            <View key={field.name} style={styles.field}>
              {renderField(field)}
            </View>
          ))}
        </View>
      ))}
      {IOS && (
        <KeyboardNavigation
          count={fields.length}
          form={{ enterAt }}
          index={enteredIndex}
          nativeID={navigationId}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1 },
  input: { borderRadius: 2 },
  row: { flexDirection: 'row', gap: 16 },
});
