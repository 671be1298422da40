/*
 * Draws a form field as a touchable around a native input, with a floating label, a toggle or icon
 * over its right end, a link and an error text as needed. `useInput` derives text, validity and
 * error from the props, and only focus and password visibility are kept here. Typing goes to
 * `changeText`, and leaving the field reaches `useInput` through `markUnfocused`. With `onPress`
 * the whole field turns into a button: the input can't be edited or focused, and the touchable
 * takes the presses.
 */
import { memo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TextInputBlurEvent, TextInputFocusEvent, TextInputInstance } from 'react-native';
import { commonTexts } from '@/localization/texts/commonTexts';
import { loginModalTexts } from '@/localization/texts/loginModalTexts';
import { IOS } from '@/platform/device';
import { RETURN_ENDS_LINES } from '@/platform/sentField';
import { afterPress } from '@/platform/taps';
import { opensForTyping, passedByKeys } from '@/platform/typeAhead';
import { Colors } from '@/styles/colors';
import { DEFAULT_FONT_FAMILY } from '@/styles/fonts';
import { DEFAULT_PARAGRAPH_SIZES } from '@/styles/typeScales';
import { FloatingLabel } from './input/FloatingLabel';
import type { MKInputProps } from './input/types';
import { useInput } from './input/useInput';
import { MKBaseInput } from './MKBaseInput';
import { MKText } from './MKText';
import { OpTouch } from './OpTouch';

export type { MKInputProps } from './input/types';

/**
 * The text field of every form. Its `stateKey` determines the kind of content, and with that the keyboard, masking and
 * validation: see `input/kinds` and `input/validity`.
 */
export const MKInput = memo(function MKInput(props: MKInputProps) {
  // What is not picked out here goes to the native input through `nativeProps`. The order of the
  // props there matters: a caller can replace the accessibility label and `blurOnSubmit`,
  // `fieldSettings` override the caller, and the props after them, such as `value` and
  // `onChangeText`, override both. `errorMessage` is taken out because the text to show comes back
  // from `useInput` as `errorText`.
  const {
    stateKey,
    label,
    labelProps,
    placeholder = '',
    errorMessage: _,
    onPress,
    onFocus,
    onBlur,
    getRef,
    inputTestID,
    inputBtnTestID,
    enablePasswordUnmasking = true,
    onPressForgotPassword,
    isForgotPasswordLoading = false,
    RightElement,
    containerStyle,
    subContainerStyle,
    inputContainerStyle,
    inputStyle,
    activeOpacity = 1,
    accentColor = 'gray204s',
    errorAccentColor = 'red',
    borderWidth = 1,
    placeholderTextColor = 'gray101s',
    selectionColor = 'steel50',
    multiline,
    ...nativeProps
  } = props;
  // `looksValid` is about the look only: it sets the border colour and `aria-invalid`. It can
  // still be true while the owner has already been told that the text is invalid, as before the
  // first blur.
  const { value, changeText, fieldSettings, isPassword, markUnfocused, looksValid, errorText } =
    useInput(props);
  // Raises the label. It lies low over the input only while the field is unfocused and has neither
  // text nor placeholder.
  const [isFocused, setIsFocused] = useState(false);
  // Blur does not reset this, so a password that was shown stays visible until the toggle is
  // pressed again.
  const [isPasswordVisible, setIsPasswordVisible] = useState(false);
  // Lets a press anywhere on the touchable focus the input.
  const field = useRef<TextInputInstance>(null);

  const captureField = (instance: TextInputInstance | null) => {
    // React calls a ref callback with null on detaching, and again with the instance when the
    // callback is a new function after a render. Only the first instance counts, so `getRef` runs
    // once per mounted field and is never called with null.
    if (!instance || field.current) return;
    field.current = instance;
    getRef?.(instance, stateKey);
  };
  const handleFocus = (event: TextInputFocusEvent) => {
    setIsFocused(true);
    // A field that works as a button does not report focus to its owner; the blur below is
    // reported in both cases.
    if (!onPress) onFocus?.(event, stateKey);
  };
  const handleBlur = (event: TextInputBlurEvent) => {
    // The label may drop at once, since that moves nothing else on the page.
    setIsFocused(false);
    // Delayed, because the error below the field moves the rest of the page, and the current press would miss its
    // target.
    afterPress(markUnfocused);
    // Runs without waiting for `markUnfocused`, so the owner can't count on the error being shown
    // by then.
    onBlur?.(event);
  };

  // An empty label falls back to the placeholder too. For a button the value is added: 'State*'
  // and 'Oregon' give 'State*, Oregon', and an empty value leaves 'State*' without a comma.
  const name = label || placeholder;
  // The toggle takes the place of `RightElement`, which a password field therefore shows only with
  // unmasking turned off.
  const canUnmask = isPassword && enablePasswordUnmasking;
  // A button lets no part inside it take touches. Otherwise the input, the toggle and the link
  // take their own, and only the gaps between them fall through to the touchable, which focuses
  // the input.
  const touchStyle = onPress ? styles.untouchable : styles.touchThrough;
  // Undefined when nothing lies over the right end; the input then keeps its normal padding.
  const spaceRight = canUnmask ? TOGGLE_WIDTH : RightElement && ICON_WIDTH;
  // Without `onPress` the touchable must not be accessible, else it would hide the input and the
  // toggle from screen readers. The default `activeOpacity` of 1 also makes `OpTouch` act at once
  // and not after a pressed look.
  return (
    <OpTouch
      {...(onPress && (props.isFixed ? passedByKeys : opensForTyping))}
      accessibilityLabel={onPress && [name, value].filter(Boolean).join(', ')}
      accessible={onPress ? undefined : false}
      activeOpacity={activeOpacity}
      onPress={onPress ?? (() => field.current?.focus())}
      style={[styles.fullWidth, containerStyle]}
      testID={inputBtnTestID}>
      <View style={[styles.fullWidth, touchStyle, subContainerStyle]}>
        <View style={[styles.upwards, touchStyle]}>
          <View style={[styles.field, inputContainerStyle]}>
            {label ? (
              <FloatingLabel
                isRaised={isFocused || value !== '' || placeholder !== ''}
                labelProps={labelProps}
                spaceRight={spaceRight}
                text={label}
              />
            ) : null}
            <MKBaseInput
              accessibilityLabel={name}
              aria-invalid={!looksValid}
              blurOnSubmit={Boolean(multiline) && RETURN_ENDS_LINES}
              {...nativeProps}
              {...fieldSettings}
              editable={!onPress}
              focusable={!onPress}
              multiline={multiline}
              onBlur={handleBlur}
              onChangeText={changeText}
              onFocus={handleFocus}
              placeholder={placeholder}
              placeholderTextColor={Colors[placeholderTextColor]}
              ref={captureField}
              secureTextEntry={isPassword && !isPasswordVisible}
              selectionColor={Colors[selectionColor]}
              style={[
                styles.input,
                multiline && !IOS && styles.fromTheTop,
                { borderColor: Colors[looksValid ? accentColor : errorAccentColor], borderWidth },
                label ? styles.belowLabel : null,
                spaceRight ? { paddingRight: spaceRight } : null,
                inputStyle,
              ]}
              testID={inputTestID}
              value={value}
            />
            {canUnmask ? (
              <MKText
                // A new password is typed twice, from one field to the next.
                {...(nativeProps.autoComplete === 'new-password' && passedByKeys)}
                onPress={() => setIsPasswordVisible(!isPasswordVisible)}
                size={4}
                style={styles.toggle}
                text={isPasswordVisible ? commonTexts.hide : commonTexts.show}
              />
            ) : (
              RightElement
            )}
          </View>
          {onPressForgotPassword && (
            <View style={styles.forgotPassword}>
              {isPassword && (
                <MKText
                  disabled={isForgotPasswordLoading}
                  onPress={onPressForgotPassword}
                  size={3}
                  style={styles.easyToHit}
                  text={loginModalTexts.forgotPassword}
                />
              )}
            </View>
          )}
        </View>
        <MKText accessibilityRole="alert" color="red" mTpx={8} text={errorText} />
      </View>
    </OpTouch>
  );
});

/** The width of the buttons over the right end of a field. */
const TOGGLE_WIDTH = 60;
/**
 * Replaces the right padding of 10, so that long texts end before the icon.
 */
const ICON_WIDTH = 30;

/**
 * The specific paddings win over the general one: below a label the text starts at 20 and not at
 * 10. In `easyToHit` each negative margin equals the padding on its side, so the link grows for
 * the finger but its text stays in place. Change them in pairs.
 */
const styles = StyleSheet.create({
  fullWidth: { width: '100%' },
  touchThrough: { pointerEvents: 'box-none' },
  untouchable: { pointerEvents: 'none' },
  /** Reversed, so that the Tab key reaches the field before the link above it. */
  upwards: { flexDirection: 'column-reverse' },
  forgotPassword: { flexDirection: 'row', justifyContent: 'flex-end', marginBottom: 5 },
  /** Enlarges the press area as far as the neighbouring fields allow. */
  easyToHit: { margin: -5, marginTop: -15, padding: 5, paddingTop: 15 },
  field: { justifyContent: 'center' },
  input: {
    borderRadius: 4,
    color: Colors.black19s,
    fontFamily: DEFAULT_FONT_FAMILY,
    fontSize: DEFAULT_PARAGRAPH_SIZES.p2,
    minHeight: 50,
    padding: 10,
  },
  fromTheTop: { textAlignVertical: 'top' },
  belowLabel: { paddingTop: 20 },
  /** The padding makes it easier to hit. */
  toggle: { paddingHorizontal: 10, paddingVertical: 13, position: 'absolute', right: 0 },
});
