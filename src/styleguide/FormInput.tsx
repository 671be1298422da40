import { useImperativeHandle, useRef, useState } from 'react';
import type { ReactNode, Ref } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { StyleProp, TextInputInstance, TextInputProps, ViewInstance, ViewStyle } from 'react-native';
import { FloatingLabel } from '@/components/atoms/input/FloatingLabel';
import { MKBaseInput } from '@/components/atoms/MKBaseInput';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { useReveal } from '@/components/molecules/form/KeyboardAvoidingScrollView';
import { enterField, opensForTyping, passedByKeys } from '@/platform/typeAhead';
import { Colors } from '@/styles/colors';
import { DEFAULT_PARAGRAPH_SIZES } from '@/styles/typeScales';

export interface FormInputHandle {
  /** Focuses the field, if it is editable. */
  focus: () => void;
  /** Focuses the field, or opens what it is filled in with. */
  enter: () => void;
  /** Scrolls to the field and focuses it. */
  show: () => void;
}

export interface FormInputProps extends Omit<TextInputProps, 'onPress' | 'ref' | 'style' | 'value'> {
  ref?: Ref<FormInputHandle>;
  label?: string;
  value?: string;
  /** What is wrong with the text, while something is. */
  errorMessage?: string;
  containerStyle?: StyleProp<ViewStyle>;
  rightIcon?: ReactNode;
  /** Greys the field out. `onPress` still works, for example to explain why. */
  disabled?: boolean;
  /** Called for a tap on a field that isn't editable. */
  onPress?: () => void;
}

/** A labelled field for forms that validate their values themselves. */
export function FormInput({
  ref,
  label = '',
  value = '',
  placeholder = '',
  errorMessage,
  containerStyle,
  rightIcon,
  disabled = false,
  editable = true,
  onPress,
  onFocus,
  onBlur,
  ...settings
}: FormInputProps) {
  const [isFocused, setIsFocused] = useState(false);
  const field = useRef<TextInputInstance>(null);

  const box = useRef<ViewInstance>(null);
  const reveal = useReveal();

  const isTyped = editable && !disabled;
  useImperativeHandle(ref, () => {
    const focus = () => (isTyped ? field.current?.focus() : Keyboard.dismiss());
    const enter = () => field.current && enterField(field.current, onPress);
    const show = () => {
      focus();
      if (box.current) void reveal?.(box.current);
    };
    return { focus, enter, show };
  });
  const name = label || placeholder;
  return (
    <View ref={box}>
      <OpTouch
        {...(disabled ? passedByKeys : !editable && opensForTyping)}
        accessibilityLabel={isTyped ? undefined : [name, value].filter(Boolean).join(', ')}
        accessible={isTyped ? false : undefined}
        activeOpacity={isTyped ? 1 : undefined}
        disabled={!isTyped && !onPress}
        onPress={isTyped ? () => field.current?.focus() : onPress}
        overrideOpacity
        style={[styles.box, disabled && styles.disabled, errorMessage ? styles.wrong : null, containerStyle]}>
        <View style={[styles.content, !isTyped && styles.untouchable]}>
          {label ? (
            <FloatingLabel isRaised={isFocused || value !== ''} labelProps={undefined} text={label} />
          ) : null}
          <MKBaseInput
            accessibilityLabel={name}
            aria-invalid={!!errorMessage}
            {...settings}
            editable={isTyped}
            focusable={isTyped}
            onBlur={event => {
              setIsFocused(false);
              onBlur?.(event);
            }}
            onFocus={event => {
              setIsFocused(true);
              onFocus?.(event);
            }}
            // The resting label says the same.
            placeholder={label ? '' : placeholder}
            ref={field}
            style={[styles.input, label ? styles.belowLabel : null, disabled && styles.disabledText]}
            value={value}
          />
        </View>
        {rightIcon ? <View style={styles.icon}>{rightIcon}</View> : null}
      </OpTouch>
      {errorMessage ? (
        <MKText accessibilityRole="alert" color="red" mTpx={4} size={4} text={errorMessage} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    borderColor: Colors.gray204s,
    borderRadius: 4,
    borderWidth: 1,
    flexDirection: 'row',
  },
  wrong: { borderColor: Colors.red },
  disabled: { backgroundColor: Colors.white248s },
  disabledText: { color: Colors.gray101s },
  /** Over the border of its box, which the frame of a focused field covers. */
  content: { flex: 1, justifyContent: 'center', margin: -1 },
  icon: { paddingRight: 10 },
  untouchable: { pointerEvents: 'none' },
  input: {
    borderRadius: 2,
    fontSize: DEFAULT_PARAGRAPH_SIZES.p2,
    minHeight: 50,
    padding: 11,
    width: '100%',
  },
  belowLabel: { paddingTop: 21 },
});
