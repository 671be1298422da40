import { useState } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';

import { MKButton } from '@/components/atoms/MKButton';
import { MKInput } from '@/components/atoms/MKInput';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { XButton } from '@/components/atoms/XButton';
import { KeyboardAvoidingScrollView } from '@/components/molecules/form/KeyboardAvoidingScrollView';
import { commonTexts } from '@/localization/texts/commonTexts';
import { IOS } from '@/platform/device';
import { ModalWindow } from '@/platform/modalWindow';
import { ButtonStyles } from '@/styles/buttons';
import { Colors } from '@/styles/colors';

import type { AlertState } from './slice';

interface XMKAlertModalProps extends AlertState {
  hideAlert: () => void;
}

/**
 * The alert without the store. Every opening mounts a new window, which starts with an empty field and is above all
 * windows that are already open.
 */
export function XMKAlertModal(props: XMKAlertModalProps) {
  const { visible } = props;
  const [opening, setOpening] = useState({ visible: false, count: 0 });
  if (visible !== opening.visible) setOpening({ visible, count: opening.count + Number(visible) });
  return <AlertWindow key={opening.count} {...props} />;
}

function AlertWindow({
  visible,
  hideAlert,
  title,
  titleProps,
  promoText,
  promoTextProps,
  subtitle,
  subtitleProps,
  inputProps,
  buttonProps = { text: commonTexts.okay },
  button2Props,
  disableCloseX,
  disableAutoClose,
  onRequestClose,
  animationType = 'fade',
  ...windowProps
}: XMKAlertModalProps) {
  const [inputValue, setInputValue] = useState('');
  const [isValid, setIsValid] = useState(false);

  const close = () => {
    if (onRequestClose) requestAnimationFrame(onRequestClose);
    if (!disableAutoClose) hideAlert();
  };
  const answer = () => {
    close();
    if (buttonProps.onPress) requestAnimationFrame(() => buttonProps.onPress?.(inputValue));
  };
  const answer2 = () => {
    close();
    if (button2Props?.onPress) requestAnimationFrame(() => button2Props.onPress?.({ inputValue, isValid }));
  };

  const hasTextBelowTitle = !!(promoText || subtitle);
  return (
    <ModalWindow
      {...windowProps}
      animationType={animationType}
      aria-label={title}
      isAboveAll
      onRequestClose={close}
      transparent
      visible={visible}>
      {/* iOS keeps the field visible, but not the buttons below it. */}
      <KeyboardAvoidingView behavior="padding" enabled={IOS} style={styles.dimmed}>
        <KeyboardAvoidingScrollView
          contentContainerStyle={styles.content}
          keyboardShouldPersistTaps="handled"
          scrollEnabled={false}
          style={styles.scroller}>
          <MKView style={styles.box}>
            {!disableCloseX && <XButton iconColor="gray101s" onPress={close} style={styles.closeX} />}
            <MKText
              alignSelf="center"
              bold
              mBpx={hasTextBelowTitle ? 23 : inputProps ? 0 : 25}
              text={title}
              textAlign="center"
              {...titleProps}
            />
            <MKText
              bold
              hOrP="h"
              mBpx={subtitle ? 23 : 0}
              text={promoText}
              textAlign="center"
              {...promoTextProps}
            />
            <MKText
              mBpx={inputProps ? 0 : 23}
              mHpx={25}
              size={4}
              text={subtitle}
              textAlign="center"
              {...subtitleProps}
            />
            {inputProps && (
              <MKInput
                assignValueAndValidity={report => setIsValid(report.isValid)}
                onChangeText={setInputValue}
                value={inputValue}
                {...inputProps}
                onSubmitEditing={inputProps.onSubmitEditing ?? answer2}
                stateKey={inputProps.stateKey ?? 'inputValue'}
                subContainerStyle={[styles.input, inputProps.subContainerStyle]}
              />
            )}
            <MKView style={styles.buttons}>
              {!!buttonProps.text && (
                <MKButton
                  backgroundColor={button2Props ? 'white' : 'red'}
                  containerStyle={[
                    ButtonStyles.fullFlex,
                    styles.button,
                    button2Props && ButtonStyles.redBorder,
                  ]}
                  {...buttonProps}
                  onPress={answer}
                />
              )}
              {button2Props && (
                <MKButton
                  containerStyle={[ButtonStyles.fullFlex, styles.button]}
                  mLpx={10}
                  {...button2Props}
                  onPress={answer2}
                />
              )}
            </MKView>
          </MKView>
        </KeyboardAvoidingScrollView>
      </KeyboardAvoidingView>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', backgroundColor: Colors.white, padding: 30, width: '95%' },
  /** Keeps a text of two lines off the edges. */
  button: { paddingVertical: 6 },
  buttons: { alignSelf: 'stretch', flexDirection: 'row' },
  closeX: { position: 'absolute', right: 12.5, top: 12.5 },
  content: { alignItems: 'center', flexGrow: 1, justifyContent: 'center' },
  dimmed: { backgroundColor: Colors.black50, flex: 1 },
  input: { alignSelf: 'center', marginVertical: 20, width: '50%' },
  scroller: { backgroundColor: 'transparent' },
});
