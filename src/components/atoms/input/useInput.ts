import { useEffect, useEffectEvent, useState } from 'react';

import { cleanPhoneNumber } from '@/localization/format/inputs';
import { errorTexts } from '@/localization/texts/errorTexts';

import { getInputKinds, getKeyboardSettings, getTextContentType } from './kinds';
import type { MKInputProps } from './types';
import { getInputIsControlled, getIsValid } from './validity';

function readGivenValue({ value, stateKey }: MKInputProps): string {
  if (typeof value === 'string') return value;
  throw new Error(
    "If MKInput is passed 'onChangeText' prop, 'value' prop must be passed and used. " +
      `Check logic for stateKey [${stateKey}]`,
  );
}

/** The text of an input, controlled or not, and the error to show. */
export function useInput(props: MKInputProps) {
  const { stateKey, assignValueAndValidity, error, isRequired, onChangeText } = props;
  const isControlled = getInputIsControlled(props);

  const [kinds] = useState(() => getInputKinds(stateKey));
  const [fieldSettings] = useState(() => ({
    ...getKeyboardSettings(kinds),
    textContentType: getTextContentType(kinds),
  }));
  const [hasUnfocused, setHasUnfocused] = useState(false);
  const [ownText, setOwnText] = useState(props.value ?? '');
  const [ownIsValid, setOwnIsValid] = useState(() => validate(ownText));

  const value = isControlled ? readGivenValue(props) : ownText;

  function validate(text: string) {
    return getIsValid(props, kinds, text, { isLenient: false, hasUnfocused });
  }
  const report = (text: string, isValid: boolean) =>
    assignValueAndValidity?.({ stateKey, isValid, value: text });

  const reportAsItStands = useEffectEvent(() => report(value, isControlled ? validate(value) : ownIsValid));
  // For controlled inputs the validity is reported when the new text has arrived as `value`.
  const returnedText = isControlled && value;
  const isLeftAlone = isControlled && hasUnfocused;
  useEffect(() => reportAsItStands(), [returnedText, isLeftAlone]);

  const changeText = (typed: string) => {
    const text = kinds.has('phone') ? cleanPhoneNumber(typed) : typed;
    if (onChangeText) return onChangeText(text, stateKey);
    const isValid = validate(text);
    setOwnText(text);
    setOwnIsValid(isValid);
    report(text, isValid);
  };

  const isLenientlyValid = getIsValid(props, kinds, value, { isLenient: true, hasUnfocused });
  const isStrictlyValid = () =>
    getIsValid(props, kinds, value, { isLenient: false, hasUnfocused, lastIsValid: ownIsValid });
  /** An optional field may be empty. */
  const isLeftOut = isRequired === false && value === '';
  const looksValid = isLeftOut || (error ? isStrictlyValid() : isLenientlyValid);
  const isAddress = kinds.has('address') || kinds.has('address2');
  /**
   * The error of an address field is about post-office boxes, so an empty field shows it only after the form was
   * submitted.
   */
  const isUnsaid = isAddress && value === '' && !error;
  const errorMessage = props.errorMessage ?? (kinds.has('email') ? errorTexts.enterValidEmail : undefined);

  return {
    value,
    changeText,
    fieldSettings,
    isPassword: kinds.has('password'),
    markUnfocused: () => setHasUnfocused(true),
    looksValid,
    errorText: looksValid || isUnsaid ? undefined : errorMessage,
  };
}
