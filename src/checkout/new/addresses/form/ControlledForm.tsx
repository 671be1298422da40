import { useId, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useController } from 'react-hook-form';

import { KeyboardNavigation } from '@/components/molecules/form/KeyboardNavigation';
import { IOS } from '@/platform/device';
import { FormInput } from '@/styleguide/FormInput';
import { Spacer } from '@/styleguide/Spacer';

import type { AddressField, AddressFormState } from './formState';

type Control = Pick<AddressFormState, 'control'>;

/** One field, drawn again only when its own text or message changes. */
function ControlledInput({ name, control, isValid: _, ...settings }: AddressField & Control) {
  const {
    field: { ref, value, onChange, onBlur },
    fieldState,
  } = useController({ name, control });
  return (
    <>
      <FormInput
        {...settings}
        blurOnSubmit={false}
        containerStyle={styles.input}
        errorMessage={fieldState.error?.message}
        onBlur={onBlur}
        onChangeText={onChange}
        ref={ref}
        value={value}
      />
      <Spacer vertical="medium" />
    </>
  );
}

type Props = Control & Pick<AddressFormState, 'setFocus'> & { FormConfig: AddressField[][] };

/** Rows of fields. The keyboard's own key leads from one to the next. */
export function ControlledForm({ control, setFocus, FormConfig }: Props) {
  const navigationId = useId();
  const [enteredIndex, setEnteredIndex] = useState<number>();
  const fields = FormConfig.flat().filter(({ disabled }) => !disabled);

  const enterAt = (index: number) => {
    const field = fields[index];
    if (!field) Keyboard.dismiss();
    else if (field.onPress) field.onPress();
    else setFocus(field.name);
  };
  const renderField = (field: AddressField) => {
    const index = fields.indexOf(field);
    return (
      <ControlledInput
        {...field}
        control={control}
        inputAccessoryViewID={IOS ? navigationId : undefined}
        onFocus={IOS ? () => setEnteredIndex(index) : undefined}
        onSubmitEditing={() => enterAt(index + 1)}
        returnKeyType={index === fields.length - 1 ? 'done' : 'next'}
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
