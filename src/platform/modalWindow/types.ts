import type { ModalProps } from 'react-native';

export interface ModalWindowProps extends ModalProps {
  /** Called when the window has closed completely. iOS can't open another one before. */
  onDismiss?: ModalProps['onDismiss'];
  /** Gives the focus to another element than the one that had it before. */
  returnFocus?: () => void;
  /** Shows the window above all windows that are already open. */
  isAboveAll?: boolean;
  /** What a screen reader calls the window. */
  'aria-label'?: string;
}
