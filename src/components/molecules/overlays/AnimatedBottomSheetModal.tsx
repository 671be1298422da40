import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { OverlaySheet } from './OverlaySheet';
import { WindowSheet } from './WindowSheet';

export interface AnimatedBottomSheetModalProps {
  isVisible: boolean;
  /** Called to close the sheet, possibly more than once: set the state to false, don't toggle it. */
  onClose: () => void;
  /** Renders the sheet in a window of its own, above headers and tabs. */
  useModal?: boolean;
  /** Of the dimmed layer, when it is rendered inside the screen. */
  containerStyle?: StyleProp<ViewStyle>;
  /** Of the sheet, when it is rendered inside the screen. */
  subContainerStyle?: StyleProp<ViewStyle>;
  /** What a screen reader calls the sheet. */
  'aria-label'?: string;
  children?: ReactNode;
}

/** A sheet at the foot of a dimmed screen, as high as its content. */
export const AnimatedBottomSheetModal = ({ useModal = false, ...props }: AnimatedBottomSheetModalProps) =>
  useModal ? <WindowSheet {...props} /> : <OverlaySheet {...props} />;
