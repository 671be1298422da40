import { Keyboard } from 'react-native';

/** Leaves the field from which a form was sent: the keyboard would cover the answer. */
export const leaveSentField = () => Keyboard.dismiss();

/** Leads back to a field that was refused. A phone's keyboard would cover why. */
export const resumeSentField = (_focus: () => void): void => undefined;

/** Leaves the last field of a form. A phone shows the page again, from which the shopper goes on. */
export const leaveLastField = (_leadOn?: () => void) => Keyboard.dismiss();

/** Whether the Return key ends a text of several lines. */
export const RETURN_ENDS_LINES = true;
