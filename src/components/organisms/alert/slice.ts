import { useCallback } from 'react';
import type { ModalProps } from 'react-native';

import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import type { MKButtonProps } from '@/components/atoms/MKButton';
import type { MKInputProps } from '@/components/atoms/MKInput';
import type { MKTextProps } from '@/components/atoms/MKText';
import { useStoreDispatch } from '@/store/hooks';
import { createAction, createReducer, on } from '@/store/slice';

interface AlertButtonProps<Answer> extends Omit<MKButtonProps, 'onPress'> {
  /** Runs after the alert has closed. */
  onPress?: (answer: Answer) => void;
}

/** Everything that the one alert of the app shows and does. */
export interface AlertProps extends Omit<ModalProps, 'visible' | 'onRequestClose' | 'children'> {
  title?: string;
  titleProps?: MKTextProps;
  promoText?: string;
  promoTextProps?: MKTextProps;
  subtitle?: string;
  subtitleProps?: MKTextProps;
  /** Shows a text field. */
  inputProps?: Partial<MKInputProps>;
  /** "OKAY" when absent. It takes what was typed. */
  buttonProps?: AlertButtonProps<string>;
  button2Props?: AlertButtonProps<{ inputValue: string; isValid: boolean }>;
  disableCloseX?: boolean;
  /** The alert stays until somebody hides it. */
  disableAutoClose?: boolean;
  onRequestClose?: () => void;
}

export type AlertState = AlertProps & { visible: boolean };

declare module '@/store/rootState' {
  interface RootState {
    alert: AlertState;
  }
}

/** Shows the alert with these properties and no others. */
export const setAlertProps = createAction<AlertProps>('MK_ALERT/SET_ALERT_PROPS');
const mergeProps = createAction<AlertProps>('MK_ALERT/UPDATE_ALERT_PROPS');
export const hideAlert = createAction('MK_ALERT/HIDE_ALERT');

/** Shows the alert with these properties laid over those that it has. */
export function updateAlertProps(changes: AlertProps) {
  performLayoutAnimation();
  return mergeProps(changes);
}

/** These are merged entry by entry when the alert is updated. */
const PROP_GROUPS = [
  'inputProps',
  'titleProps',
  'subtitleProps',
  'promoTextProps',
  'buttonProps',
  'button2Props',
] as const;

function mergeAlertProps(state: AlertState, changes: AlertProps): AlertState {
  const merged = { ...state, ...changes, visible: true };
  for (const group of PROP_GROUPS) {
    if (group in changes) Object.assign(merged, { [group]: { ...state[group], ...changes[group] } });
  }
  return merged;
}

export const INITIAL_ALERT_STATE: AlertState = { visible: false, title: '' };

export const alertReducer = createReducer(INITIAL_ALERT_STATE, [
  on(setAlertProps, (_, props) => ({ ...props, visible: true })),
  on(mergeProps, mergeAlertProps),
  // The content stays, so that the window keeps it while it fades.
  on(hideAlert, alert => ({ ...alert, visible: false })),
]);

export function useSetAlertProps() {
  const dispatch = useStoreDispatch();
  return useCallback((props: AlertProps) => void dispatch(setAlertProps(props)), [dispatch]);
}

export function useHideAlert() {
  const dispatch = useStoreDispatch();
  return useCallback(() => void dispatch(hideAlert()), [dispatch]);
}
