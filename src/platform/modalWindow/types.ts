import type { ModalProps } from 'react-native';

export interface ModalWindowProps extends ModalProps {
  /** The window has gone. iOS opens no other one before. */
  onDismiss?: ModalProps['onDismiss'];
  /** Also stands above windows that are open already, wherever in the app they were opened. */
  isAboveAll?: boolean;
  /** What a screen reader calls the window. */
  'aria-label'?: string;
}
