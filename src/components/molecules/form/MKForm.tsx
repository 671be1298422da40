import { Fragment, useId, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import type { ReactNode, Ref } from 'react';
import { Keyboard, View } from 'react-native';
import type { ScrollViewInstance, ScrollViewProps, ViewInstance } from 'react-native';

import type { InputReport, MKInputProps } from '@/components/atoms/input/types';
import { MKButton } from '@/components/atoms/MKButton';
import type { MKButtonProps } from '@/components/atoms/MKButton';
import { MKView } from '@/components/atoms/MKView';
import type { MKViewProps } from '@/components/atoms/MKView';
import { useKeyboardVisibility } from '@/hooks/useKeyboardVisibility';
import { useFnAfterValueHasChanged } from '@/hooks/valueChanges';
import { IOS } from '@/platform/device';

import { createForm } from './createForm';
import type { FormOptions, ValuesAndValidities } from './createForm';
import { FormInput } from './FormInput';
import { KeyboardAvoidingScrollView, useReveal } from './KeyboardAvoidingScrollView';
import type { KeyboardAvoidingScrollViewProps } from './KeyboardAvoidingScrollView';
import { KeyboardNavigation } from './KeyboardNavigation';

export interface MKFormHandle {
  /** The current values and validities, by `stateKey`. */
  getValuesAndValidities: () => ValuesAndValidities;
  getIsValid: () => boolean;
  /** Gives the focus to the input of this `stateKey`. */
  focus: (stateKey: string) => void;
  /** For inputs that the parent renders itself. */
  assignValueAndValidity: (report: InputReport) => void;
}

export interface MKFormProps {
  ref?: Ref<MKFormHandle>;
  /** The inputs in their order. A form for other data needs another `key`. */
  data: readonly MKInputProps[];
  /** The form's button; it works while every input is valid, and takes the map of values. */
  mkButtonProps?: Omit<MKButtonProps, 'onPress'> & { onPress: (values: Map<string, string>) => void };
  /** Shows the errors of all inputs and scrolls to the first one. With a number, that is repeated whenever it grows. */
  error?: boolean | number;
  formType?: string;
  /** Told after every change whether all inputs are valid. */
  assignIsValid?: (isValid: boolean, formType?: string) => void;
  /** Where the form is a part of a page: goes on to what follows it, when the last field is left with Enter at a desk. */
  leadOn?: () => void;
  /** False for the plain layout, in which the footer is hidden by the keyboard, and errors are scrolled into view. */
  avoidKeyboard?: boolean;
  /** On iOS, in the plain layout: a bar above the keyboard that leads from input to input. */
  useKeyboardAccessoryNav?: boolean;
  keyboardAvoidingScrollProps?: KeyboardAvoidingScrollViewProps;
  scrollViewContainerProps?: ScrollViewProps;
  mkViewProps?: MKViewProps;
  HeaderComponent?: ReactNode;
  putHeaderInsideScroller?: boolean;
  FooterComponent?: ReactNode;
  /** The button stands below what scrolls. */
  buttonStickyToBottom?: boolean;
  /** Renders an input itself. It then has to report its value with `assignValueAndValidity`. */
  renderInput?: (entry: { item: MKInputProps; index: number }) => ReactNode;
  children?: ReactNode;
}

/** A form made of descriptions of its inputs. */
export function MKForm({
  ref,
  data,
  mkButtonProps,
  error,
  formType,
  assignIsValid,
  leadOn,
  avoidKeyboard = true,
  useKeyboardAccessoryNav,
  keyboardAvoidingScrollProps,
  scrollViewContainerProps,
  mkViewProps,
  HeaderComponent,
  putHeaderInsideScroller,
  FooterComponent,
  buttonStickyToBottom,
  renderInput,
  children,
}: MKFormProps) {
  const [isValid, setIsValid] = useState(false);
  const [enteredIndex, setEnteredIndex] = useState<number>();
  const isKeyboardVisible = useKeyboardVisibility();
  const navigationId = useId();
  const hasNavigation = !!useKeyboardAccessoryNav && IOS && !avoidKeyboard;

  const options: FormOptions = {
    data,
    leadOn,
    onReport(isNowValid) {
      setIsValid(isNowValid);
      assignIsValid?.(isNowValid, formType);
    },
    onSubmit(values) {
      if (!mkButtonProps?.disabled) mkButtonProps?.onPress(values);
    },
  };
  const [form] = useState(() => createForm(options));
  useLayoutEffect(() => form.setOptions(options));
  useImperativeHandle(
    ref,
    () => ({
      getValuesAndValidities: form.getValuesAndValidities,
      getIsValid: form.getIsValid,
      focus: form.focus,
      assignValueAndValidity: form.report,
    }),
    [form],
  );

  const scroller = useRef<ScrollViewInstance>(null);
  const content = useRef<ViewInstance>(null);
  /** Where the form is a part of a page, which scrolls it. */
  const revealInPage = useReveal();
  useFnAfterValueHasChanged(error, () => {
    const { field, isTyped } = form.findFirstInvalid();
    if (!error || !field || !content.current) return;
    if (revealInPage) {
      if (!isTyped) Keyboard.dismiss();
      // The keyboard finds its field where the page stands by then.
      void revealInPage(field, { isFromTop: true }).then(() => isTyped && field.focus());
      return;
    }
    field.measureLayout(content.current, (_left, top) => {
      if (top !== MARGIN) scroller.current?.scrollTo({ y: Math.abs(top - MARGIN), animated: true });
    });
  });

  const header = HeaderComponent;
  const fillable = data.filter(({ isFixed }) => !isFixed);
  const inputs = data.map((item, index) =>
    renderInput ? (
      <Fragment key={item.stateKey}>{renderInput({ item, index })}</Fragment>
    ) : (
      <FormInput
        error={!!error}
        form={form}
        index={fillable.indexOf(item)}
        input={item}
        inputAccessoryViewID={hasNavigation ? navigationId : undefined}
        isLast={item === fillable.at(-1)}
        key={item.stateKey}
        onEnter={hasNavigation ? setEnteredIndex : undefined}
      />
    ),
  );
  const button = mkButtonProps && (
    <MKButton {...mkButtonProps} disabled={!isValid || mkButtonProps.disabled} onPress={form.submit} />
  );
  const scrollProps: ScrollViewProps = { keyboardShouldPersistTaps: 'handled', ...scrollViewContainerProps };

  return (
    <MKView {...mkViewProps}>
      {!putHeaderInsideScroller && header}
      {avoidKeyboard ? (
        <KeyboardAvoidingScrollView {...keyboardAvoidingScrollProps} {...scrollProps}>
          {putHeaderInsideScroller && header}
          {inputs}
          {!buttonStickyToBottom && button}
          {children}
        </KeyboardAvoidingScrollView>
      ) : (
        <KeyboardAvoidingScrollView {...scrollProps} ref={scroller} scrollEnabled>
          <View ref={content}>
            {putHeaderInsideScroller && header}
            {inputs}
            {children}
            {!buttonStickyToBottom && button}
          </View>
        </KeyboardAvoidingScrollView>
      )}
      {(avoidKeyboard || !isKeyboardVisible) && (
        <>
          {FooterComponent}
          {buttonStickyToBottom && button}
        </>
      )}
      {hasNavigation && (
        <KeyboardNavigation
          count={fillable.length}
          form={form}
          index={enteredIndex}
          nativeID={navigationId}
        />
      )}
    </MKView>
  );
}

/** What stays free above an input that was scrolled to. */
const MARGIN = 8;
