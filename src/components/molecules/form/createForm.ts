import { Keyboard } from 'react-native';
import type { TextInputInstance, TextInputSubmitEditingEvent } from 'react-native';

import type { InputReport, MKInputProps } from '@/components/atoms/input/types';
import { leaveLastField, leaveSentField, resumeSentField } from '@/platform/sentField';
import { enterField } from '@/platform/typeAhead';
import { getAllMapValsAreTrue } from '@/utils/objects';

import { getInputIsRequired } from '../../atoms/input/validity';

/** What a form knows of its inputs, by their `stateKey`. */
export interface ValuesAndValidities {
  values: Map<string, string>;
  validities: Map<string, boolean>;
}

export interface FormOptions {
  data: readonly MKInputProps[];
  onReport: (isValid: boolean) => void;
  onSubmit: (values: Map<string, string>) => void;
  leadOn?: () => void;
}

export type Form = ReturnType<typeof createForm>;

/**
 * The values of a form's inputs, and the navigation between them. The maps are mutable and live as long as the form:
 * parents can read them at any time, and changes don't cause a render.
 */
export function createForm(initialOptions: FormOptions) {
  let options = initialOptions;
  const values = new Map(options.data.map(({ stateKey, value }) => [stateKey, value ?? '']));
  const validities = new Map(
    options.data.filter(getInputIsRequired).map(({ stateKey }) => [stateKey, false]),
  );
  const fields = new Map<string, TextInputInstance>();

  /** In the order in which they are filled in. */
  const getFillable = () => options.data.filter(({ isFixed }) => !isFixed);
  const getIsValid = () => getAllMapValsAreTrue(validities);

  /** Focuses an input or opens its picker. Returns false if neither is possible. */
  const enter = (input?: MKInputProps): boolean => {
    const field = input && fields.get(input.stateKey);
    if (!field) return false;
    enterField(field, input.onPress);
    return true;
  };
  const submit = () => {
    if (getIsValid()) options.onSubmit(values);
  };

  const findFirstInvalid = () => {
    const [stateKey = ''] = [...validities].find(([, isValid]) => !isValid) ?? [];
    const isTyped = !options.data.find(input => input.stateKey === stateKey)?.onPress;
    return { field: fields.get(stateKey), isTyped };
  };

  return {
    getIsValid,
    findFirstInvalid,
    getValuesAndValidities: (): ValuesAndValidities => ({ values, validities }),
    submit,
    setOptions(given: FormOptions) {
      options = given;
    },

    report({ stateKey, isValid, value }: InputReport) {
      values.set(stateKey, value);
      // A form of the owner's own inputs may have no description of this one.
      const reporter = options.data.find(input => input.stateKey === stateKey);
      const mayStayEmpty = !!reporter && !getInputIsRequired(reporter);
      validities.set(stateKey, isValid || (mayStayEmpty && value === ''));

      for (const input of options.data) {
        if (input === reporter) continue;
        if (!getInputIsRequired(input)) validities.set(input.stateKey, true);
        // The validator may compare its value with the one that has just changed.
        else if (input.customValidator) {
          validities.set(input.stateKey, input.customValidator(values.get(input.stateKey) ?? ''));
        }
      }
      options.onReport(getIsValid());
    },

    keepField(field: TextInputInstance, stateKey: string) {
      fields.set(stateKey, field);
    },

    enterAt: (index: number) => enter(getFillable()[index]),
    focus: (stateKey: string) => fields.get(stateKey)?.focus(),

    /** The submit key of the keyboard leads to the next input. */
    leave(event: TextInputSubmitEditingEvent, index: number) {
      const input = getFillable()[index];
      const next = getFillable()[index + 1];
      if (input?.shouldSubmit) {
        if (getIsValid()) leaveSentField();
        else {
          // A field shows what is wrong once it is left.
          Keyboard.dismiss();
          const { field, isTyped } = findFirstInvalid();
          if (isTyped) resumeSentField(() => field?.focus());
        }
        submit();
      } else if (!enter(next)) {
        if (input?.onSubmitEditing) input.onSubmitEditing(event);
        else if (!next) leaveLastField(options.leadOn);
      }
    },
  };
}
