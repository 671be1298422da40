import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { Keyboard, SectionList, StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { Divider } from '@/components/atoms/Divider';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKHeading } from '@/components/atoms/MKHeading';
import { MKInput } from '@/components/atoms/MKInput';
import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { KeyboardAvoidingScrollView } from '@/components/molecules/form/KeyboardAvoidingScrollView';
import { autofillModal } from '@/elementIds';
import { errorTexts } from '@/localization/texts/errorTexts';
import { leftByKeys } from '@/platform/typeAhead';
import type { ColorName } from '@/styles/colors';
import { DEFAULT_PAD_HORIZONTAL, DEFAULT_PAD_VERTICAL } from '@/styles/layout';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';

import { MKModal } from './MKModal';
import type { MKModalProps } from './MKModal';

export interface Suggestion {
  label: string;
}

export interface SuggestionSection<Item extends Suggestion> {
  title: string;
  data: readonly Item[];
}

interface AutofillModalProps<Item extends Suggestion> extends Pick<
  MKModalProps,
  'visible' | 'onRequestClose' | 'returnFocus' | 'navTitle' | 'animationType' | 'navContainerStyle'
> {
  /** Names the field, and through that what it holds. */
  stateKey: string;
  placeholder?: string;
  /** Called with what was typed, debounced. */
  onChangeTextCallback?: (text: string) => void;
  /** The debounce time, in ms. */
  callbackDelay?: number;
  onItemPress: (item: Item) => void;
  /** Called when a key leads on from the field, with what was typed since the modal opened. Phones have no such keys. */
  onLeave?: (typed: string, isBackwards: boolean) => void;
  /** The suggestions for the text in the field. Without any, a spinner shows that they are looked for. */
  getSections: (text: string) => SuggestionSection<Item>[];
  listItemStyle?: StyleProp<ViewStyle>;
  /** Takes the place of the suggestions' whole look. */
  listItemTextProps?: MKTextProps;
  containerStyle?: StyleProp<ViewStyle>;
  backgroundColor?: ColorName;
  /** Rendered after the suggestions. */
  children?: ReactNode;
}

/** Shorter texts are not looked up. */
const SHORTEST_SEARCH = 3;

const SUGGESTION_LOOK: MKTextProps = { size: 2, color: 'black19s' };

/** A text field with suggestions. It keeps its text while the modal is closed. */
export function AutofillModal<Item extends Suggestion>({
  stateKey,
  placeholder = '',
  onChangeTextCallback,
  callbackDelay = 350,
  onItemPress,
  onLeave,
  getSections,
  listItemStyle = styles.item,
  listItemTextProps = SUGGESTION_LOOK,
  containerStyle,
  backgroundColor = 'white',
  children,
  ...modalProps
}: AutofillModalProps<Item>) {
  const [text, setText] = useState('');
  /** Since the modal opened. */
  const [isTyped, setIsTyped] = useState(false);
  if (isTyped && !modalProps.visible) setIsTyped(false);
  useReportAfterPause(text, callbackDelay, onChangeTextCallback);

  const changeText = (changed: string) => {
    setIsTyped(true);
    setText(changed);
  };
  const press = (item: Item) => {
    Keyboard.dismiss();
    onItemPress(item);
  };
  return (
    <MKModal {...modalProps}>
      <MKContainer backgroundColor={backgroundColor} style={containerStyle}>
        <MKInput
          {...(onLeave && leftByKeys(isBackwards => onLeave(isTyped ? text : '', isBackwards)))}
          // A browser would lay its own suggestions over these.
          autoComplete="off"
          autoCorrect={false}
          autoFocus
          containerStyle={styles.input}
          inputBtnTestID={autofillModal.INPUT_BTN}
          inputTestID={autofillModal.INPUT}
          onChangeText={changeText}
          placeholder={placeholder}
          stateKey={stateKey}
          value={text}
        />
        <SectionList<Item, SuggestionSection<Item>>
          {...DEFAULT_SCROLL_VIEW_PROPS}
          ItemSeparatorComponent={Divider}
          ListEmptyComponent={
            text.length < SHORTEST_SEARCH ? undefined : <LoadingSpinner style={styles.spinner} />
          }
          keyExtractor={(_, index) => String(index)}
          keyboardShouldPersistTaps="handled"
          // Keeps the last suggestions above the keyboard.
          renderScrollComponent={props => <KeyboardAvoidingScrollView {...props} />}
          renderItem={({ item, index }) => (
            <OpTouch
              onPress={() => press(item)}
              style={listItemStyle}
              testID={autofillModal.ELEMENT({ index })}>
              <MKText {...listItemTextProps} text={item.label} />
            </OpTouch>
          )}
          renderSectionFooter={({ section }) =>
            section.data.length > 0 ? null : (
              <MKText
                color="gray101s"
                hOrP="h"
                mVpx={40}
                size={5}
                testID={autofillModal.NO_RESULTS_TEXT}
                text={errorTexts.noResults}
                textAlign="center"
              />
            )
          }
          renderSectionHeader={({ section }) => (
            <MKHeading style={styles.heading} titleType="gray">
              {section.title}
            </MKHeading>
          )}
          sections={getSections(text)}
        />
        {children}
      </MKContainer>
    </MKModal>
  );
}

/**
 * Reports the text after a pause. The same text is reported again when it is retyped, because the first search may have
 * failed.
 */
function useReportAfterPause(text: string, delay: number, callback?: (text: string) => void) {
  const isUntouched = useRef(true);
  const report = useEffectEvent(() => callback?.(text));

  useEffect(() => {
    if (isUntouched.current && text === '') return undefined;
    isUntouched.current = false;
    const timer = setTimeout(() => report(), delay);
    return () => clearTimeout(timer);
  }, [text, delay]);
}

const styles = StyleSheet.create({
  heading: { marginBottom: 0, paddingHorizontal: 20, paddingVertical: 12 },
  input: { paddingHorizontal: DEFAULT_PAD_HORIZONTAL, paddingVertical: DEFAULT_PAD_VERTICAL },
  item: { justifyContent: 'center', padding: DEFAULT_PAD_HORIZONTAL },
  spinner: { alignSelf: 'center', marginTop: 25 },
});
