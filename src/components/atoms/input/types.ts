import type { ReactElement, ReactNode } from 'react';
import type {
  StyleProp,
  TextInputBlurEvent,
  TextInputFocusEvent,
  TextInputInstance,
  TextInputProps,
  TextStyle,
  ViewStyle,
} from 'react-native';
import type { ColorName } from '@/styles/colors';
import type { MKTextProps } from '../MKText';

export interface InputReport {
  stateKey: string;
  isValid: boolean;
  value: string;
}

type NativeProps = Omit<
  TextInputProps,
  | 'onBlur'
  | 'onChangeText'
  | 'onFocus'
  | 'onPress'
  | 'placeholderTextColor'
  | 'ref'
  | 'selectionColor'
  | 'style'
>;

/** The props of a text input. All others are passed to the native field. */
export interface MKInputProps extends NativeProps {
  /**
   * Names the input and, through the words in it, what it holds: "zipCode" is a postal code. Never changes.
   */
  stateKey: string;
  /** The text shown, when `onChangeText` is given; else only the first text. */
  value?: string;
  /** Makes the input controlled: the parent stores the text and returns it as `value`. */
  onChangeText?: (text: string, stateKey: string) => void;
  /** Floats above the text. With a "*" the input is required. */
  label?: string;
  labelProps?: MKTextProps;
  /** False tells that the input may stay empty. */
  isRequired?: boolean;
  /** The mark in `label` by which a form knows a required input. */
  requirementIndicator?: string;
  /** Validates the text in place of the rule for its kind. */
  customValidator?: (value: string) => boolean;
  errorMessage?: string;
  /** Shows the error, even if the field hasn't been used yet. */
  error?: boolean;
  /** The input is wrong exactly while `error` is set. */
  isCustomInput?: boolean;
  /** Makes a button of the input, for fields that are filled in by a picker. */
  onPress?: () => void;
  onFocus?: (event: TextInputFocusEvent, stateKey: string) => void;
  onBlur?: (event: TextInputBlurEvent) => void;
  /** For forms: the field can't be edited, so the submit key skips it. */
  isFixed?: boolean;
  /** For forms: the submit key sends the form. */
  shouldSubmit?: boolean;
  /** For forms: stands under the input. */
  renderUnderInput?: () => ReactNode;
  /** Gets the platform's field once, to give it the focus. */
  getRef?: (field: TextInputInstance, stateKey: string) => void;
  /** Called with every text and whether it is valid. */
  assignValueAndValidity?: (report: InputReport) => void;
  inputTestID?: string;
  inputBtnTestID?: string;
  enablePasswordUnmasking?: boolean;
  onPressForgotPassword?: () => void;
  isForgotPasswordLoading?: boolean;
  RightElement?: ReactElement;
  containerStyle?: StyleProp<ViewStyle>;
  subContainerStyle?: StyleProp<ViewStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  activeOpacity?: number;
  accentColor?: ColorName;
  errorAccentColor?: ColorName;
  borderWidth?: number;
  placeholderTextColor?: ColorName;
  selectionColor?: ColorName;
}
