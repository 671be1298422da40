import { memo, useImperativeHandle, useRef } from 'react';
import type { Ref } from 'react';
import { TextInput } from 'react-native';
import type { StyleProp, TextInputInstance, TextInputProps, TextStyle } from 'react-native';

import { useAutoFocus } from '@/platform/autoFocus';
import { COMMON_TEXT_INPUT_PROPS } from '@/styles/inputs';

interface MKBaseInputProps extends Omit<TextInputProps, 'style'> {
  style?: StyleProp<TextStyle>;
  ref?: Ref<TextInputInstance>;
}

/** For browsers: takes the field out of the tab order, because the button around it handles the input. */
const PART_OF_BUTTON: object = { inert: true };

/** The platform's text field in the app's look. */
export const MKBaseInput = memo(function MKBaseInput({
  autoFocus = false,
  ref,
  style,
  ...rest
}: MKBaseInputProps) {
  const field = useRef<TextInputInstance>(null);
  useImperativeHandle(ref, () => field.current!);
  const isFocusedBySystem = useAutoFocus(autoFocus, field);
  return (
    <TextInput
      {...COMMON_TEXT_INPUT_PROPS}
      {...rest}
      {...(rest.focusable === false && PART_OF_BUTTON)}
      autoFocus={isFocusedBySystem}
      ref={field}
      style={[COMMON_TEXT_INPUT_PROPS.style, style]}
    />
  );
});
